using Zephra.UI;

namespace Zephra.Creations;

/// <summary>Starts making a creation of the given type.</summary>
public sealed class CreateUgcCommand : Command<string>
{
    public override void Execute(string? parameter) => ServiceLocator.GetInstance<IEventBus>().Publish(new CreateNewUgcEvent(parameter ?? ""));
}
