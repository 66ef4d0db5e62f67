/*
 * Loads the language of an event's country if the type is UPDATE_UI, and otherwise does nothing.
 */
namespace Zephra.Assets;

public sealed class LocalizationEventHandler : IEventHandler<LocalizationEvent>
{
    public void Execute(LocalizationEvent e)
    {
        if (e.Type == LocalizationEventType.UPDATE_UI)
            Managers.LocalizationManager.LoadFlagLanguage(e.Model);
    }
}
