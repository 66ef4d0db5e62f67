using Engine.UI;
using Vyx2.Shops;
using Zephra.Assets;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>The buttons above the clothes: show the game's garments or the player's own, take everything off, or get other garments.</summary>
public sealed class DressUpShopToggleView : View
{
    private const int PriceOfRefresh = 1;

    private readonly PriceQuestion question = new();

    public event Action? ShopToggled;

    public event Action? WardrobeToggled;

    [Authored]
    private Button ShopButton { get; set; } = null!;

    [Authored]
    private SceneObject ShopButtonSelectedHighlight { get; set; } = null!;

    [Authored]
    private Button WardrobeButton { get; set; } = null!;

    [Authored]
    private SceneObject WardrobeButtonSelectedHighlight { get; set; } = null!;

    [Authored]
    private Button UnequipAllButton { get; set; } = null!;

    [Authored]
    private Button RefreshWardrobeButton { get; set; } = null!;

    /// <summary>Covers the price while the player is asked whether he wants to pay it.</summary>
    [Authored]
    private SceneObject RefreshQuestion { get; set; } = null!;

    [Authored]
    private TemplateLocalize RefreshQuestionWords { get; set; } = null!;

    public void Reset()
    {
        OnShopClicked();
        AllowRefresh();

        // The second half of a double click must not pay for another selection.
        App.Events.Renew(RefreshWardrobeButton.SceneObject);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Highlight(isShop: true);
        ShopButton.Clicked.Add(OnShopClicked);
        WardrobeButton.Clicked.Add(OnWardrobeClicked);
        UnequipAllButton.Clicked.Add(() => EventBus.Instance.Publish(new DressUpUnequipAllEvent()));
        RefreshWardrobeButton.Clicked.Add(OnRefreshClicked);
        RefreshQuestionWords.SetKeyAndFormat(PriceQuestion.Words, PriceOfRefresh);
        this.Listen<DressUpRefreshRefusedEvent>(OnRefreshRefused);
    }

    protected override void OnFrame()
    {
        if (question.IsOver)
            ForgetQuestion();
    }

    protected override void OnRemoved()
    {
        ShopButton.OrNull()?.Clicked.Remove(OnShopClicked);
        WardrobeButton.OrNull()?.Clicked.Remove(OnWardrobeClicked);
        base.OnRemoved();
    }

    private void OnShopClicked()
    {
        ShopToggled?.Invoke();
        Highlight(isShop: true);
    }

    private void OnWardrobeClicked()
    {
        WardrobeToggled?.Invoke();
        Highlight(isShop: false);
    }

    private void Highlight(bool isShop)
    {
        ShopButtonSelectedHighlight.SetActive(isShop);
        WardrobeButtonSelectedHighlight.SetActive(!isShop);
    }

    private void OnRefreshClicked()
    {
        if (DataModels.Get<Wallet>().GetAmount(Currencies.Hard) < PriceOfRefresh)
        {
            EventBus.Instance.Publish(new NotEnoughHardCurrencyEvent());
            return;
        }

        if (!question.TakeClick(() => RefreshQuestion.SetActive(true)))
            return;

        RefreshWardrobeButton.IsInteractable = false;
        EventBus.Instance.Publish(new DressUpRefreshWardrobe());
    }

    private void OnRefreshRefused(DressUpRefreshRefusedEvent e) => AllowRefresh();

    private void AllowRefresh()
    {
        RefreshWardrobeButton.IsInteractable = true;
        ForgetQuestion();
    }

    private void ForgetQuestion()
    {
        question.Forget();
        RefreshQuestion.SetActive(false);
    }
}
