/*
 * Tells LocalizationEventHandler what to do with the country of a LocalizationEvent.
 */
namespace Zephra.Assets;

public enum LocalizationEventType
{
    UPDATE_UI = 0,
}
