namespace Zephra.Social;

public interface IGreetingService
{
    /// <summary>The same objects for the whole session.</summary>
    Task<List<SpecialGreeting>> GetGreetingDefinitions(CancellationToken ct);

    /// <returns>The seconds after which this greeting can surely be sent again.</returns>
    Task<int> SendGreeting(string receiverProfileId, string type, CancellationToken ct);
}
