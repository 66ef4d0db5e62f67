/*
 * Supplies the hint about the members' waiting time and opens the shop from it. WithContext stores
 * the greeting type and starts loading the interval, which reaches the view through the change
 * notification of IntervalVIP. The view then calls Describe, which depends only on its arguments,
 * to choose the text.
 */
using Vyx2.Analytics;
using Vyx2.Core;
using Vyx2.Shops;
using Zephra.Analytics;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

public sealed class GreetingUpsellViewModel(IGreetingController controller) : ViewModel
{
    private readonly CancellationTokenSource cts = new();

    public string GreetingType { get; private set; } = "";

    /// <summary>The seconds that a member must wait between two greetings; 0 until the number has loaded.</summary>
    public int IntervalVIP { get; private set => SetField(ref field, value); }

    public ICommand OpenBecomeVIPCommand => field ??= new RelayCommand(OpenBecomeVip);

    /// <summary>Returns the localization key of the text about the waiting time, and the values for its placeholders.</summary>
    public static (string Key, object[] Arguments) Describe(string greetingType, int intervalSeconds)
    {
        var interval = TimeSpan.FromSeconds(intervalSeconds);
        // This text takes only whole minutes, and the cast cuts off the rest: 90 seconds give 1.
        if (greetingType == GreetingConstants.AUTOGRAPH)
            return (GreetingConstants.VipCanAutograph, [(int)interval.TotalMinutes]);

        // 1800 seconds give the text in minutes with 30, and 5400 seconds give the text in hours
        // with 1.5.
        var (key, number) = interval.Hours < 1
            ? (GreetingConstants.VipCanSpecialMinutes, interval.TotalMinutes)
            : (GreetingConstants.VipCanSpecialHours, interval.TotalHours);
        // Keeps at most two decimals and drops trailing zeros: 100 seconds are 1.666… minutes and
        // become 1.67, while 30 stays 30.
        return (key, [GreetingConstants.NameOf(greetingType), number.ToString("0.##")]);
    }

    public GreetingUpsellViewModel WithContext(string greetingType)
    {
        // Must precede LoadInterval, which searches the definitions for this type.
        GreetingType = greetingType;
        LoadInterval().Detach("It is not known how often members can greet");
        // Continues the analytics path that the greeting row starts before it asks for this hint.
        Managers.AnalyticsPathManager.TraversePath(
            QuillfenPathConstants.PATH_VIP, VYX2QuillfenPathConstants.STEP_SPECIAL_GREETING_UPSELL, QuillfenPathConstants.CLIENT_SOURCE_GAME);
        return this;
    }

    public override void Dispose()
    {
        cts.Cancel();
        base.Dispose();
    }

    private void OpenBecomeVip()
    {
        FeatureManager.Instance.OpenFeature(FeatureType.PurchaseScreen, new PurchaseScreenPayload(VipShopType.VIP_PACKAGES, nameof(GreetingUpsellViewModel)));
        Close();
    }

    /// <summary>
    /// The definitions are requested for two players of level 1, since no receiver is known here. A
    /// type that is not among them gives 0.
    /// </summary>
    private async Task LoadInterval() =>
        IntervalVIP = (await controller.GetGreetingDefinitions(1, 1, cts.Token)).Find(greeting => greeting.Id == GreetingType)?.IntervalVIP ?? 0;
}
