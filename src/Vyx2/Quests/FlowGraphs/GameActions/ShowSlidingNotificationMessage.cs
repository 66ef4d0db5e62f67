/*
 * Gathers its inputs into one data object when the flow arrives and gives it to the popup handler
 * that opens the banner. Each input has a default, so a graph needs to set only what differs,
 * usually the text's key.
 */
namespace Vyx2.Quests;

/// <summary>Shows a message of the host on his banner.</summary>
public sealed class ShowSlidingNotificationMessage : ActionUnit
{
    private readonly ValueInput<string> localeKey;
    private readonly ValueInput<string> localeArguments;
    private readonly ValueInput<string> iconId;
    private readonly ValueInput<int> timeToExist;
    private readonly ValueInput<bool> closeOnClickOutside;
    private readonly ValueInput<string> uiResourceId;
    private readonly ValueInput<bool> strikeThrough;
    private readonly ValueInput<HostNotificationDispatchType> dispatchType;

    public ShowSlidingNotificationMessage()
        : base("inputTrigger", "outputTrigger")
    {
        localeKey = AddValueInput("LocaleKey", "");
        // The whole text becomes a single format item: "3,5" is passed on as one item, not as two.
        localeArguments = AddValueInput("LocaleArguments", "");
        iconId = AddValueInput("IconId", "recap_btn_dailygoals");
        timeToExist = AddValueInput("Time to exist", 5);
        closeOnClickOutside = AddValueInput("Close on click outside", false);
        // The default is the view's own constant, so it follows a change made there.
        uiResourceId = AddValueInput("UI Resource Id", HostNotificationView.ResourceID);
        // Unlike the other switch here, this one is on unless the graph turns it off.
        strikeThrough = AddValueInput("Strike through", true);
        dispatchType = AddValueInput("Dispatch type", HostNotificationDispatchType.None);
    }

    protected override void Run() => Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData
    {
        Locale = localeKey.Value,
        FormatItems = [localeArguments.Value],
        HostImage = iconId.Value,
        TimeToExist = timeToExist.Value,
        CloseOnClickOutside = closeOnClickOutside.Value,
        UiResourceId = uiResourceId.Value,
        StrikeThrough = strikeThrough.Value,
        DispatchType = dispatchType.Value,
    });
}
