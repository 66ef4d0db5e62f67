/*
 * Publishes a ReportContentEvent with the maker's profile, the creation's id and the kind "UGC".
 */
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>Begins the report of somebody else's creation.</summary>
public sealed class ReportUgcCommand : Command<ReportUgcCommand.Payload>
{
    /// <summary>
    /// False without an owner profile, which Execute relies on when it passes Owner on.
    /// </summary>
    public override bool CanExecute(Payload? parameter) => parameter?.Owner is { } owner && owner.Id != DataModels.Get<UserSession>().Profile?.Id;

    public override void Execute(Payload? parameter) =>
        ServiceLocator.GetInstance<IEventBus>().Publish(new ReportContentEvent(parameter!.Owner!, parameter.EntityId!, "UGC"));

    public sealed record Payload(string? EntityId, Profile? Owner);
}
