namespace Zephra.Social;

public interface IGreetingController
{
    /// <summary>
    /// Gives all greetings, with the rewards that apply between players of these levels. The objects are shared: the next call overwrites
    /// their rewards.
    /// </summary>
    Task<List<ISpecialGreeting>> GetGreetingDefinitions(int senderLevel, int receiverLevel, CancellationToken ct);

    /// <summary>Sends a greeting; throws if the server refuses it.</summary>
    Task SendGreeting(string receiverProfileId, string type, CancellationToken ct);
}
