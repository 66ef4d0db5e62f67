/*
 * Binds the three reward amounts of the view model to a panel and a text each, and the claim
 * button to the command that claims them. Show is called for each amount and decides whether its
 * panel is visible.
 */
using System.Globalization;
using Engine.Text;
using Engine.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>A page on which the player claims a reward in fame, coins and diamonds.</summary>
public sealed class ConversationCurrencyRewardView : ConversationPageView
{
    [Authored]
    private Button ClaimButton { get; set; } = null!;

    [Authored]
    private SceneObject SoftCurrencyPanel { get; set; } = null!;

    [Authored]
    private TextGraphic SoftCurrencyText { get; set; } = null!;

    [Authored]
    private SceneObject HardCurrencyPanel { get; set; } = null!;

    [Authored]
    private TextGraphic HardCurrencyText { get; set; } = null!;

    [Authored]
    private SceneObject XpPanel { get; set; } = null!;

    [Authored]
    private TextGraphic XpText { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        base.OnViewModelSet();
        // The bindings below read from this model, not from whatever ViewModel holds later.
        var model = ViewModel!;
        Bind(nameof(model.SoftCurrencyReward)).To(() => Show(SoftCurrencyPanel, SoftCurrencyText, model.SoftCurrencyReward));
        Bind(nameof(model.HardCurrencyReward)).To(() => Show(HardCurrencyPanel, HardCurrencyText, model.HardCurrencyReward));
        Bind(nameof(model.XpReward)).To(() => Show(XpPanel, XpText, model.XpReward));
        Bind(ClaimButton).To(model.ClaimCurrencyCommand);
    }

    private static void Show(SceneObject panel, TextGraphic number, int amount)
    {
        // An amount of 0 hides the whole panel; 1500 shows it with the text "1500", without
        // separators in any culture.
        panel.SetActive(amount > 0);
        number.Text = amount.ToString(CultureInfo.InvariantCulture);
    }
}
