using Zephra.Net;

namespace Zephra.Social;

/// <param name="Cursor">The position of the page with older messages.</param>
/// <param name="Messages">The messages, beginning with the oldest.</param>
public sealed record MessagePage(ServiceResponseCursor Cursor, List<MessengerMessage> Messages);
