namespace Zephra.Net;

/// <param name="Message">As the server gives it.</param>
/// <param name="Sender">The speaker's profile id.</param>
/// <param name="FilteringInfo">What is not fit for all eyes.</param>
public sealed record ChatFeedMessagePayload(string Message, string? Sender, FilteringInfo? FilteringInfo) : IChatFeedPayload;
