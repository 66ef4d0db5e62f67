using Zephra.Net;

namespace Zephra.Social;

/// <param name="Cursor">Leads to the messages before these.</param>
/// <param name="Messages">The oldest first.</param>
public sealed record MessagePage(ServiceResponseCursor Cursor, List<MessengerMessage> Messages);
