using Zephra.UI;

namespace Zephra.Creations;

/// <summary>Begins a creation of the given kind.</summary>
public sealed class CreateUgcCommand : Command<string>
{
    public override void Execute(string? parameter) => ServiceLocator.GetInstance<IEventBus>().Publish(new CreateNewUgcEvent(parameter ?? ""));
}
