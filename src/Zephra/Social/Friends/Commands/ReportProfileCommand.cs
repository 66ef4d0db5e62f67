/*
 * Publishes a report event that carries the whole target, for anyone but oneself.
 */
namespace Zephra.Social;

public sealed class ReportProfileCommand(IEventBus eventBus, IProfile target) : ProfileCommand(target)
{
    public override bool CanExecute() => !IsSelf;

    public override void Execute() => eventBus.Publish(new ReportProfileEvent(Target));
}
