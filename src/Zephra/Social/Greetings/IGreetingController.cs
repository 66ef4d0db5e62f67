namespace Zephra.Social;

public interface IGreetingController
{
    /// <summary>The greetings with their rewards between two players of these levels. They are shared: the next call overwrites the rewards.</summary>
    Task<List<ISpecialGreeting>> GetGreetingDefinitions(int senderLevel, int receiverLevel, CancellationToken ct);

    /// <summary>Ends when the server has accepted the greeting; a refusal is an exception.</summary>
    Task SendGreeting(string receiverProfileId, string type, CancellationToken ct);
}
