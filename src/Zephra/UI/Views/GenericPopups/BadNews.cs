namespace Zephra.UI;

/// <summary>Recognises popups with bad news by their headers, so that they do not get the usual cheerful decoration.</summary>
internal static class BadNews
{
    private static readonly HashSet<string> Headers =
    [
        "ZEP_ERROR_TITLE", "VYXMOBILE_ERROR", "VYX2_SOMETHINGWENTWRONG",
        "VYX2_NO_LINE_HEADER", "ZEP_PUSHED_OUT_TITLE", "ZEP_LOGGED_IN_ELSEWHERE_TITLE", "ZEP_MAINTAINENCE_HEADER",
        "ZEP_TOO_MANY_TRIES_TITLE", "ZEP_GUEST_LOCKED_OUT_TITLE", "ZEP_PARENTS_SAID_NO_TITLE", "ZEP_CODE_DETECTED_TITLE", "ZEP_MESSENGER_NOT_SENT",
        "VYX2_STATE_DAMAGED_TITLE", "VYX2_NOTHING_KEPT_TITLE", "VYX2_VIP_ENDED_TITLE", "VYX2_HOME_VISIT_OVER_TITLE", "VYX2_COMPETITION_TOOLATE_HEADLINE",
        "VYX2_GIFTS_CANNOTGIVE", "VYX2_GIFTS_REMOVED_ITEMS_HEADER", "VYX2_ARTBOOK_BLOCKEDUSERS_HEADLINE", "VYX2_MOVIES_BLOCKEDUSERS_HEADLINE",
    ];

    /// <summary>The style of the popup's corner decoration; null for the usual one.</summary>
    public static string? DecorationOf(string? headerKey) => headerKey is not null && Headers.Contains(headerKey) ? "deco_oops" : null;
}
