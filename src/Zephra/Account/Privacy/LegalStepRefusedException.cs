using Zephra.Net;

namespace Zephra.Account;

/// <summary>The backend has understood what the law requires of the player, and does not accept it at this step.</summary>
public sealed class LegalStepRefusedException(string message) : ServiceException(message);
