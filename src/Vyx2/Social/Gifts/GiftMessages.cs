using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>The popups that explain why a gift could not be sent or opened.</summary>
public static class GiftMessages
{
    public static void Show(string header, string body) => GenericPopupHelper.ShowPopup(header, body, "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);

    /// <param name="error">The error message from the server, if there is one.</param>
    public static void ShowError(string? error = null) => Show("VYX2_SOMETHINGWENTWRONG", error ?? "ZEP_GENERIC_ERROR");

    public static void ShowWaitTime(int seconds)
    {
        var (texts, (hours, minutes)) = (Managers.LocalizationManager, RoundedUp(seconds));
        var wait = $"{hours:00}{texts.Translate("VYX2_COUNTER_HOURS")} {minutes:00}{texts.Translate("VYX2_COUNTER_MINUTES")}";
        Show("VYX2_GIFTS_JUSTRECEIVED", $"{texts.Translate("VYX2_GIFTS_GRACEPERIOD_TIMER")}\n{wait}");
    }

    public static (int Hours, int Minutes) RoundedUp(int seconds) => Math.DivRem((int)Math.Ceiling(seconds / 60d), 60);

    /// <summary>Tells the player that he has reached today's limit, and returns when he has closed the message.</summary>
    public static Task ShowLimit(GiftLimit limit, CancellationToken token)
    {
        var body = limit.NextLimit > limit.CurrentLimit ? "VYX2_GIFTS_LIMITREACHED" : "VYX2_GIFT_DAILY_LIMIT";
        return GenericPopupBuilder.Create()
            .WithHeader("VYX2_COMEBACKTOMORROW")
            .WithBody(body, [limit.CurrentLimit, limit.NextLevel, limit.NextLimit])
            .WithAcceptButton("VYX2_OK")
            .WithCloseOnOverlayClick()
            .OpenAndWait(PersistentState.NOT_PERSISTANT, token);
    }
}
