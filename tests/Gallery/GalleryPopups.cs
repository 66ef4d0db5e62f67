/*
 * Opens shared popups and tooltips by name, filled with sample content. Show prepares the offline
 * framework and a town backdrop, then runs the entry from the table, whose task ends once that
 * entry has done its part. The helpers below either call a static opener and finish at once, or
 * await a view and then hand it a view model. Tooltips also need something to point at, which
 * AddMessage builds.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Gallery.Offline;
using Gallery.Pages;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Gallery;

/// <summary>The popups and tooltips that many features share, with something to say.</summary>
internal sealed class GalleryPopups : IGalleryKind
{
    /// <summary>
    /// Starts as a copy of the payment and safety entries. A key found in both sets would throw
    /// while the class is initialised, whereas an entry below replaces a copied one with the same
    /// key.
    /// </summary>
    private static readonly Dictionary<string, Func<Task>> Popups = new(PaymentPopups.All.Concat(SafetyPages.All))
    {
        ["browser"] = () => BrowserPage.Show("Friends"),
        ["browser-plain"] = () => BrowserPage.Show("World"),
        ["browser-search"] = () => BrowserPage.Show("Search"),
        ["hud"] = HudPage.Show,
        ["editor-cells"] = ShopPages.ShowCells,
        ["editor-panels"] = ShopPages.ShowPanels,
        ["buy-or-remove"] = ShopPages.ShowBuyOrRemove,
        ["flex-popup"] = () => ShowFlex(Question()),
        ["flex-popup-small"] = () => ShowFlex(new GenericPopupViewModel { Header = "Sold!", Body1 = "The skates are in your wardrobe! 🎉🥳 Show them to your friends 😍👋", Accept = "OK", CornerDecoStyleName = "celebration_corner_deco" }),
        ["safety-popup"] = ShowSafety,
        ["notification"] = () => ShowNotification("ZEP_UNKNOWN_WORDS_UNTRUSTED_TEXT"),
        ["notification-small"] = () => ShowNotification("ZEP_UNKNOWN_WORDS_TITLE"),
        ["last-resort"] = ShowFallback,
        ["tooltip"] = () => ShowTooltip(-260f),
        ["tooltip-edge"] = () => ShowTooltip(330f),
        ["filtered-words"] = () => ShowFilteredWords(4),
        ["filtered-words-bad"] = () => ShowFilteredWords(6),
        ["game-options"] = SettingsPages.ShowOptions,
        ["redeem-code"] = () => SettingsPages.ShowRedeemCode(),
        ["redeem-code-typed"] = () => SettingsPages.ShowRedeemCode("SUMMER-2026"),
        ["redeem-code-gender"] = SettingsPages.ShowGenders,
        ["player"] = () => SettingsPages.ShowPlayer(RelationshipState.Undefined),
        ["player-friend"] = () => SettingsPages.ShowPlayer(RelationshipState.Approved),
        ["spinner"] = () => new ViewManager().OpenSpinner("Front", default),
    };

    public string Title => "popups";

    public IEnumerable<string> Names => Popups.Keys;

    public Task Show(string name)
    {
        // Comes first because the lines below, and the popups themselves, use the UI manager.
        OfflineFramework.Start();
        Managers.UIManager.Camera.Clear = CameraClear.Color;
        // The backdrop goes on the "Back" layer, so popups on "Front" are seen against a scene.
        App.Resources.Load<Template>("templates/town").Instantiate(Managers.UIManager.GetLayer("Back"));
        return Popups[name]();
    }

    /// <summary>A message that something can be said about.</summary>
    private static RectTransform AddMessage(string text)
    {
        var message = new SceneObject("message", Managers.UIManager.GetLayer("Front"), rect: true) { Layer = LayerTable.UI };
        var bubble = message.AddComponent<ZephraImage>();
        bubble.Type = ImageType.Sliced;
        bubble.Load("panels/bubble");
        var words = new SceneObject("text", message.Transform, rect: true).AddComponent<TextGraphic>();
        // Copies the current format and changes only size and alignment.
        words.Format = words.Format with { Size = 32, Alignment = TextAlignment.MiddleCenter };
        words.SceneObject.AddComponent<TextStyler>().ApplyStyleId("text_plain");
        words.Text = text;
        words.RectTransform.FitToParentWithRelativePadding(0f, 0f, 0f, 0.15f);
        ((RectTransform)message.Transform).SizeDelta = new Vector2(340f, 130f);
        ((RectTransform)message.Transform).AnchoredPosition = new Vector2(-260f, 0f);
        // Callers use the bubble as the target of a tooltip and may move it first.
        return (RectTransform)message.Transform;
    }

    /// <summary>
    /// The entries differ only in the key, which gives one long and one short message.
    /// </summary>
    private static Task ShowNotification(string key)
    {
        GenericNotificationPopup.Open(key, null, 0f, closeOnClickOutside: true);
        return Task.CompletedTask;
    }

    private static Task ShowFallback()
    {
        FallbackPopup.OpenWith("Keine Verbindung", "Das Spiel erreicht den Server nicht. Bitte prüfe deine Internetverbindung.", "Nochmal versuchen", null, showCancel: true, "Beenden");
        return Task.CompletedTask;
    }

    private static async Task ShowTooltip(float x)
    {
        var message = AddMessage("Hi!");
        // Replaces the position set by AddMessage. The "tooltip-edge" entry puts the bubble at
        // 330, which is 590 units further right than -260, while the tooltip is still asked to
        // open to the right.
        message.AnchoredPosition = new Vector2(x, 0f);
        var view = await new ViewManager().OpenTemplateAsync<GenericTooltipView>("zep_tooltip", "Front", default);
        view!.ViewModel = new GenericTooltipViewModel { HeaderKey = "VYX2_STAY_SAFE_TITLE", LinkKey = "ZEP_READ_MORE" }.WithContext(message, Direction.Right, 16);
    }

    private static Task ShowFilteredWords(long riskLevel)
    {
        var info = new FilteringInfo { FilteredParts = [new FilteredParts { Match = "flumbel" }, new FilteredParts { Match = "Zwackelmann" }], HighestRiskLevel = riskLevel };
        // The session belongs to profile "1" and is in place before the handler runs.
        DataModels.Instance.Add(new UserSession { Profile = new Profile("1") });
        var message = AddMessage("A ******* for ***!");
        // Level 4 makes the author the session's own profile, "1"; another level, such as 6, makes
        // it somebody else, "2".
        var author = new Profile(riskLevel == 4 ? "1" : "2");
        author.SetName("Konstantin");
        new FilteredWordsTooltipOpenEventHandler(new ViewManager(), EventBus.Instance!).Execute(
            new FilteredWordsTooltipOpenEvent(Direction.Right, message, info, author));
        return Task.CompletedTask;
    }

    /// <summary>
    /// Fills both bodies, both answers, the link and the back button with long German words, to try
    /// the popup's layout at its fullest. The "flex-popup-small" entry sets just one body and one
    /// answer.
    /// </summary>
    private static GenericPopupViewModel Question() => new()
    {
        Header = "Sicherheitseinstellungen",
        Body1 = "Möchtest du deine Benachrichtigungseinstellungen wirklich zurücksetzen?",
        Body2 = "Deine Freunde sehen dann wieder, wann du online bist.",
        Accept = "Zurücksetzen",
        Decline = "Nein, lieber nicht jetzt",
        Link = "Datenschutzbestimmungen lesen",
        ShowBackButton = true,
    };

    /// <summary>
    /// The popup is opened first and gets its model once the view exists; without a view the
    /// assignment would throw.
    /// </summary>
    private static async Task ShowFlex(GenericPopupViewModel model) =>
        (await new ViewManager().OpenGenericPopupAsync("Front", persistent: false, default))!.ViewModel = model;

    /// <summary>
    /// Works like ShowFlex, but the model is built here, after the popup has opened, and takes the
    /// localization manager of the running framework.
    /// </summary>
    private static async Task ShowSafety() =>
        (await new ViewManager().OpenSafetyPopupAsync("Front", persistent: false, default))!.ViewModel =
            new FilteredWordsTooltipReadMoreViewModel(isCoppaUser: false, isUnderage: false, minAge: 13, requiredLevel: 5, Managers.LocalizationManager);
}
