namespace Zephra.Net;

/// <summary>Marks a client of a backend service.</summary>
public interface IService;
