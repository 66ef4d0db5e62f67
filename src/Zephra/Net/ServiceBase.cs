namespace Zephra.Net;

public abstract class ServiceBase : IService;
