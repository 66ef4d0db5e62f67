using Newtonsoft.Json;
using Zephra.Account;

namespace Zephra.Creations;

/// <summary>Lets a moderation tool open creations in the game, which it shows inside a web page.</summary>
public static class UGCInitializationSetup
{
    public static void Initialize() => ExternalBridge.Instance.RegisterHandler("DisplayUGC", DisplayUGC);

    public static void DisplayUGC(string json)
    {
        if (JsonConvert.DeserializeObject<DisplayUGCRequestData>(json) is { } creation)
            EventBus.Instance.Publish(new ModerationEvent(ModerationEventType.SHOW_UGC_CONTENT, new ModerationUgcPayload(creation)));
    }

    /// <summary>Does nothing: a game in a window of its own has no moderation tool around it.</summary>
    public static void ReportUGCOpenedToModerationTool(string? ugcId)
    {
    }
}
