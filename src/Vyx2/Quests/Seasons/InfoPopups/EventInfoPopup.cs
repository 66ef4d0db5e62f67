/*
 * Fills an introduction popup from its settings and keeps it right while it stays open. SetModel
 * shows the fixed texts and pictures once, then leaves whatever depends on the date to ShowDay,
 * which runs again on each NewDayEvent. The two Show helpers hide an element whose key is empty.
 * Accepting closes the popup and opens the season's progress view.
 */
using System.Globalization;
using Engine.UI;
using Vyx2.Quests.Seasons;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>The popup that introduces a season. Its button opens the season's reward track.</summary>
public sealed class EventInfoPopup : View, IEventInfoPopup
{
    [Authored]
    private TemplateLocalize Title { get; set; } = null!;

    [Authored]
    private TemplateLocalize LeftText { get; set; } = null!;

    [Authored]
    private TemplateLocalize RightText { get; set; } = null!;

    [Authored]
    private TemplateLocalize AcceptLabel { get; set; } = null!;

    [Authored]
    private TemplateLocalize TimerText { get; set; } = null!;

    [Authored]
    private ZephraImage LeftPicture { get; set; } = null!;

    [Authored]
    private ZephraImage RightPicture { get; set; } = null!;

    [Authored]
    private SceneObject PicturesContainer { get; set; } = null!;

    [Authored]
    private SceneObject TimerContainer { get; set; } = null!;

    [Authored]
    private Button AcceptButton { get; set; } = null!;

    public void SetModel(SeasonPopupInfo seasonPopupInfo)
    {
        var settings = seasonPopupInfo.EventInfoPopupSettings;
        Show(Title, settings.TitleLocalizeKey);
        Show(RightText, settings.RightTextLocalizeKey);
        Show(AcceptLabel, settings.AcceptButtonLocalizeKey);
        Show(TimerText, settings.TimerLocalizeKey);
        // The single | is needed because both calls must run: with ||, a left picture would keep
        // the right one from being loaded or hidden. The container stays visible if at least one
        // picture has a key.
        PicturesContainer.SetActive(Show(LeftPicture, settings.LeftImageCatalogKey) | Show(RightPicture, settings.RightImageCatalogKey));
        ShowDay(seasonPopupInfo);
        this.Listen<NewDayEvent>(_ => ShowDay(seasonPopupInfo));
        AcceptButton.Clicked.Add(OnAcceptButton);
    }

    protected override void Release()
    {
        // The button may already be gone when the popup is released, hence OrNull.
        AcceptButton.OrNull()?.Clicked.Remove(OnAcceptButton);
        base.Release();
    }

    private static void Show(TemplateLocalize text, string key)
    {
        text.SceneObject.SetActive(key.Length > 0);
        if (key.Length > 0)
            text.Key = key;
    }

    /// <summary>
    /// Returns whether there is a picture to show, which SetModel uses to decide about the
    /// container.
    /// </summary>
    private static bool Show(ZephraImage picture, string key)
    {
        picture.SceneObject.SetActive(key.Length > 0);
        if (key.Length > 0)
            picture.Load(key);
        return key.Length > 0;
    }

    private void ShowDay(SeasonPopupInfo info)
    {
        var settings = info.EventInfoPopupSettings;
        // The last-day text needs both its key and the last day itself. Otherwise the usual left
        // text is shown, or hidden if its key is empty too.
        Show(LeftText, settings.LastDayLocalizeKey.Length > 0 && RunningSeason.IsLastDay ? settings.LastDayLocalizeKey : settings.LeftTextLocalizeKey);
        // An empty UntilDate, which stands for no limit, fails to parse, and so hides the timer.
        var hasEnd = DateTime.TryParseExact(info.UntilDate, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var end);
        TimerContainer.SetActive(hasEnd);
        if (hasEnd)
        {
            // The last day is included, because the player can still play on it.
            TimerText.FormatArgs = [(end - Today.Date).Days + 1];
        }
    }

    private void OnAcceptButton()
    {
        Close();
        new OpenSeasonalProgressViewCommand(ServiceLocator.GetInstance<IViewManager>()).Execute();
    }
}
