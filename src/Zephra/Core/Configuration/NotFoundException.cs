namespace Zephra.Core;

/// <summary>Raised when the backend does not know what was asked for; catch it before other service failures.</summary>
public sealed class NotFoundException : ServiceException;
