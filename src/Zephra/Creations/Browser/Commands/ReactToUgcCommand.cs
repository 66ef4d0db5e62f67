using Zephra.Account;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>Sends a reaction to somebody else's creation.</summary>
public sealed class ReactToUgcCommand : Command<ReactToUgcCommand.Payload>
{
    public override bool CanExecute(Payload? parameter) => parameter is not null && parameter.OwnerId != DataModels.Get<UserSession>().Profile?.Id;

    public override void Execute(Payload? parameter) =>
        ServiceLocator.GetInstance<IEventBus>().Publish(new UgcBrowserReactionEvent(parameter!.ReactionType, parameter.EntityId));

    /// <param name="ReactionType">How the player likes it.</param>
    /// <param name="EntityId">The creation.</param>
    /// <param name="OwnerId">The profile id of who has made it.</param>
    public sealed record Payload(string ReactionType, string? EntityId, string? OwnerId);
}
