using Zephra.Net;

namespace Zephra.Creations;

/// <summary>The creation was not saved because others would read words in it that are not allowed.</summary>
public sealed class WordsRefusedException(string message) : ServiceException(message);
