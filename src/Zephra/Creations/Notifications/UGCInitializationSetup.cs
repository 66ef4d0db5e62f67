using Newtonsoft.Json;
using Zephra.Account;

namespace Zephra.Creations;

/// <summary>Lets the moderators' tools, which show the game inside a page, open creations in it.</summary>
public static class UGCInitializationSetup
{
    public static void Initialize() => ExternalBridge.Instance.RegisterHandler("DisplayUGC", DisplayUGC);

    public static void DisplayUGC(string json)
    {
        if (JsonConvert.DeserializeObject<DisplayUGCRequestData>(json) is { } creation)
            EventBus.Instance.Publish(new ModerationEvent(ModerationEventType.SHOW_UGC_CONTENT, new ModerationUgcPayload(creation)));
    }

    /// <summary>A program in a window of its own has no such tool beside it.</summary>
    public static void ReportUGCOpenedToModerationTool(string? ugcId)
    {
    }
}
