/*
 * Fills the tooltip from its view model and places it beside the message.
 * FilteredWordsTooltipOpenEventHandler must set SpawnOrigin and Direction before the view model,
 * because OnViewModelSet uses them. Parts of the template may be absent, so each is checked before
 * use.
 */
using Engine.Text;
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>A tooltip beside a message that lists its hidden words.</summary>
public sealed class FilteredWordsTooltipView : ViewModelView<FilteredWordsTooltipViewModel>, IBesideScreens
{
    private const int Padding = -10;

    [NotAuthored]
    public RectTransform? SpawnOrigin { get; set; }

    [NotAuthored]
    public Direction Direction { get; set; }

    [Authored]
    private ZephraImage? SafetySnapshot { get; set; }

    [Authored]
    private ZephraImage? ConfusedSnapshot { get; set; }

    [Authored]
    private TemplateLocalize? Header { get; set; }

    [Authored]
    private TextGraphic? Body { get; set; }

    [Authored]
    private Button? LinkButton { get; set; }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        // The two pictures exclude each other: one stands for bad words, the other for unknown
        // ones.
        SafetySnapshot.OrNull()?.SceneObject.SetActive(model.IsBadWordsTooltip);
        ConfusedSnapshot.OrNull()?.SceneObject.SetActive(!model.IsBadWordsTooltip);
        UpdateHeader(model);
        if (Body.IsAlive())
        {
            // The words come from a player, so they must not be read as markup.
            Body.IsRich = false;
            Body.Text = model.Words;
            Body.SceneObject.SetActive(model.HasWordsToShow);
        }

        if (LinkButton.IsAlive())
        {
            LinkButton.SceneObject.SetActive(model.ReadMoreVisible);
            Bind(LinkButton).To(new RelayCommand(model.OpenReadMore));
        }

        // Placed last, because the texts and visible parts set above can change the tooltip's
        // size.
        if (SpawnOrigin.IsAlive())
            ToolTipPositioner.PositionView(Transform, RectTransform, SpawnOrigin, Direction, Padding);
    }

    private void UpdateHeader(FilteredWordsTooltipViewModel model)
    {
        if (!Header.IsAlive())
            return;

        // Another player's message is headed by a sentence with his name, whether or not words are
        // listed. The player's own message gets a title for the list or, without words, a full
        // statement: unknown words and an empty list give ZEP_YOU_WROTE_UNKNOWN_WORDS.
        if (!model.IsOwnProfile)
            Header.SetKeyAndFormat(model.IsBadWordsTooltip ? "ZEP_USER_WROTE_BAD_WORDS{0}" : "ZEP_USER_WROTE_UNKNOWN_WORDS{0}", model.ProfileName);
        else if (model.HasWordsToShow)
            Header.Key = model.IsBadWordsTooltip ? "ZEP_WORDS_NOT_ALLOWED" : "ZEP_WORDS_UNKNOWN";
        else
            Header.Key = model.IsBadWordsTooltip ? "ZEP_YOU_WROTE_BAD_WORDS" : "ZEP_YOU_WROTE_UNKNOWN_WORDS";
    }
}
