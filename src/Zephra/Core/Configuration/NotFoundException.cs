namespace Zephra.Core;

/// <summary>Thrown if the backend does not know what was requested. Catch it before <see cref="ServiceException"/>.</summary>
public sealed class NotFoundException : ServiceException;
