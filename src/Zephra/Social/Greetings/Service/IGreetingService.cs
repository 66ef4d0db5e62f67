namespace Zephra.Social;

public interface IGreetingService
{
    /// <summary>Gives all types of greetings; the same objects for the whole session.</summary>
    Task<List<SpecialGreeting>> GetGreetingDefinitions(CancellationToken ct);

    /// <returns>Seconds until this greeting can be sent again.</returns>
    Task<int> SendGreeting(string receiverProfileId, string type, CancellationToken ct);
}
