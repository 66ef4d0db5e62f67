using Vyx2.Core;
using Zephra.Analytics;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The screen that sells memberships, subscriptions and top-ups. If it is open already, opening it again only changes the tab.</summary>
[RegisteredFeature(FeatureType.PurchaseScreen, IsReusable = true)]
public sealed class PurchaseScreenFeature : IFeature<PurchaseScreenPayload>
{
    /// <summary>The maximum length that the analytics service accepts.</summary>
    private const int LongestSender = 40;

    private PurchaseScreenPayload? payload;
    private PurchaseScreenViewModel? viewModel;
    private CancellationTokenSource? opening;
    private bool isClosed;

    public event Action<IFeature>? Closed;

    public bool HasAnalyticsPayload => true;

    public AnalyticsPayload AnalyticsPayload =>
        AnalyticsPayload.ConfigureStartTrackingFeatureUsageEvent("vip_screen", Sender, null, "full_screen", willChangeScene: false);

    public bool HasAnalyticsPath => true;

    public bool ShouldClosePath => false;

    public string AnalyticsPathName => "vip";

    private string Sender => string.Concat((payload?.Sender ?? "").Take(LongestSender));

    public void Open() => throw new NotSupportedException("The purchase screen needs a tab.");

    public void Open(PurchaseScreenPayload parameter)
    {
        payload = parameter;
        if (viewModel is not null)
            viewModel.CurrentTab = parameter.DefaultTab;
        else if (opening is null)
            OpenView((opening = new CancellationTokenSource()).Token).Detach("The purchase screen did not open");
    }

    public void Close()
    {
        if (isClosed)
            return;

        isClosed = true;
        opening?.Cancel();
        viewModel?.Close();
        Closed?.Invoke(this);
    }

    private async Task OpenView(CancellationToken ct)
    {
        try
        {
            if (await Managers.ViewManager.OpenTemplateAsync<PurchaseScreensView>("ui_purchases_main", "Front", ct) is not { } view)
                return;

            // The view is also destroyed together with its scene, and its view model is not told of that.
            view.Destroyed += _ => Close();
            view.ViewModel = viewModel = ViewModelFactory.Create<PurchaseScreenViewModel>().WithContext(payload!.DefaultTab);
        }
        finally
        {
            if (viewModel is null)
                Close();
        }
    }
}
