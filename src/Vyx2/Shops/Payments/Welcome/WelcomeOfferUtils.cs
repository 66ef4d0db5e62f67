using Engine.Text;
using Vyx2.Account;
using Vyx2.Core;
using Zephra.Shops;

namespace Vyx2.Shops;

public static class WelcomeOfferUtils
{
    public const string WelcomePackageLocalizationId = "VIP_OFFER_WELCOME";
    public const string SpecialPackageLocalizationId = "VIP_OFFER_SPECIAL";

    public static string GetTitleLocalizationIdFromPackageType(WelcomePackageType type)
    {
        if (Enum.IsDefined(type))
            return type == WelcomePackageType.Welcome ? WelcomePackageLocalizationId : SpecialPackageLocalizationId;

        Report.Error($"WelcomeOfferUtils: Missing localizationId for offer: {type}");
        return "";
    }

    /// <summary>Returns the welcome offer that is available to the player. On the day of his registration there is none.</summary>
    public static async Task<IWelcomePackage?> FindPackage(CancellationToken ct) =>
        Current.Profile?.Created.Date < Today.Date ? await ServiceLocator.GetInstance<IPaymentsController>().GetWelcomePackage(ct) : null;

    /// <summary>Shows the remaining time in the label and updates it every second, until the time is over or the label is destroyed.</summary>
    public static void CountDown(TextGraphic label, DateTime end) => DoTimeLeftUpdate(label, end).Detach("The welcome offer does not count down");

    private static async Task DoTimeLeftUpdate(TextGraphic label, DateTime end)
    {
        var formatter = new TimeFormatter();
        while (true)
        {
            var left = TimeSpan.FromTicks(Math.Max(0, (end - CurrentServerTime.UtcNow).Ticks));
            label.IsRich = true;
            label.Text = Managers.LocalizationManager.Translate(
                "VYX2_COUNTDOWN_DAY_HOUR_MINUTE_SECOND", [left.Days, left.Hours, left.Minutes, formatter.PadZeroesAndMonoSpace(left.Seconds, 2, 0.7f)]);
            if (left == TimeSpan.Zero)
                return;

            await App.Loop.RealSeconds(1, label.Lifetime);
        }
    }
}
