/*
 * Publishes the index and the list's handle as a UgcViewerOpenEvent, so the handler of that event
 * decides what opens.
 */
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>Shows one creation of a list.</summary>
public sealed class OpenUgcAtCommand : Command<OpenUgcAtCommand.Payload>
{
    public override void Execute(Payload? parameter) =>
        ServiceLocator.GetInstance<IEventBus>().Publish(new UgcViewerOpenEvent(parameter!.Index, parameter.Handle));

    public sealed record Payload(int Index, IBrowserDataHandle Handle);
}
