using System.Globalization;
using Vyx2.Account;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Tells a player once that his VIP membership has ended, if that was lately.</summary>
public sealed class InitialVipEndedHandler : InitialPopupHandlerBase
{
    private const int DaysOfNews = 7;

    private static string ToldKey => "VipEndTold" + Current.Profile?.Id;

    /// <summary>When the membership ended, as text. Empty if that is long ago, for current members and for players who never were members.</summary>
    private static string End => Current.Profile?.Membership is { LastTierExpiry: { Year: > 1 } end } membership && !membership.IsMember() && membership.GetDaysLeft() > -DaysOfNews
        ? end.UtcDateTime.ToString("s", CultureInfo.InvariantCulture)
        : "";

    public override Task<bool> ShouldShow(CancellationToken cancellationToken) => Task.FromResult(End.Length > 0 && App.Settings.GetText(ToldKey) != End);

    public override async Task ShowPopupAsync(CancellationToken token)
    {
        App.Settings.Set(ToldKey, End);
        var popup = await Managers.ViewManager.OpenGenericPopupAsync("Front", persistent: false, token);
        popup?.ViewModel = (GenericPopupViewModel)GenericPopupBuilder.Create()
            .WithHeader("VYX2_VIP_ENDED_TITLE")
            .WithBody("VYX2_VIP_ENDED")
            .WithAcceptButton("VYX2_OK")
            .WithDeclineButton("ZEP_STAY_VIP", static _ => EventBus.Instance.Publish(new VipShopOpenEvent(VipShopType.VIP_PACKAGES, "")))
            .Build();
        CloseWith(popup);
    }
}
