namespace Zephra.Net;

/// <param name="Message">The text as the server sent it.</param>
/// <param name="Sender">The speaker's profile id.</param>
/// <param name="FilteringInfo">The parts of the text that the safety filter has marked.</param>
public sealed record ChatFeedMessagePayload(string Message, string? Sender, FilteringInfo? FilteringInfo) : IChatFeedPayload;
