namespace Vyx2.Analytics;

/// <summary>Places that only this game has on the paths of the framework.</summary>
public static class VYX2QuillfenPathConstants
{
    public const string SELECT_GENDER = "select_gender";
    public const string STEP_SPECIAL_GREETING_PANEL = "special_greeting_panel";
    public const string STEP_SPECIAL_GREETING_UPSELL = "special_greeting_upsell_popup";
    public const string STEP_SEND_GREETING_BUTTON = "send_greeting_button";
}
