using Zephra.Net;

namespace Zephra.Creations;

/// <summary>The creation was not saved because its owner may not write anything new to others at the moment.</summary>
public sealed class NoNewWordsException(string message) : ServiceException(message);
