using Zephra.Account;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>Sends a reaction to somebody else's creation.</summary>
public sealed class ReactToUgcCommand : Command<ReactToUgcCommand.Payload>
{
    public override bool CanExecute(Payload? parameter) => parameter is not null && parameter.OwnerId != DataModels.Get<UserSession>().Profile?.Id;

    public override void Execute(Payload? parameter) =>
        ServiceLocator.GetInstance<IEventBus>().Publish(new UgcBrowserReactionEvent(parameter!.ReactionType, parameter.EntityId));

    /// <param name="ReactionType">The kind of reaction.</param>
    /// <param name="EntityId">The creation's id.</param>
    /// <param name="OwnerId">The profile id of the creation's maker.</param>
    public sealed record Payload(string ReactionType, string? EntityId, string? OwnerId);
}
