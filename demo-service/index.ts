import type { AddressInfo } from 'node:net';
import { keepAll, resetAll } from './installation';
import { server } from './server';

const accounts = `
  13800000001  陈立国  管理员
  13800000002  李晓峰  业务员
  13800000003  王建军  库管
  13800000004  赵敏    财务
  13800000005  周文静  未加入企业
  13800000006  刘倩    管理员，企业按营销部门开单
  密码 123456`;

if (process.argv.includes('--reset')) {
  resetAll();
  console.log('演示数据已恢复');
} else {
  server.on('error', ({ message }) => {
    console.error(`演示服务无法启动：${message}。换一个端口：PORT=8321 npm start`);
    process.exit(1);
  });
  server.listen(Number(process.env.PORT ?? 8320), process.env.DEMO_HOST ?? '127.0.0.1', () => {
    const { port } = server.address() as AddressInfo;
    console.log(`Brisvane  http://localhost:${port}${accounts}`);
  });
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.on(signal, () => {
      keepAll();
      process.exit(0);
    });
  }
}
