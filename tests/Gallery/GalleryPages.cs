/*
 * Maps names to static methods that build a page in code, so that the gallery can list them and
 * run one by name.
 */
using Gallery.Pages;

namespace Gallery;

/// <summary>Screens that are put together in code, to see parts of the engine at work.</summary>
internal sealed class GalleryPages : IGalleryKind
{
    private static readonly Dictionary<string, Action> Pages = new()
    {
        ["controls"] = ControlsPage.Show,
        ["creation"] = CreationPage.Show,
        ["creation editor"] = PageEditorPage.Show,
        ["layout"] = LayoutPage.Show,
        ["lists"] = ListsPage.Show,
        ["movie timeline"] = TimelinePage.Show,
        ["reward competition"] = RewardPages.Competition,
        ["reward daily"] = RewardPages.Daily,
        ["reward general"] = RewardPages.General,
        ["reward gift"] = RewardPages.Gift,
        ["reward weekly"] = RewardPages.Weekly,
        ["sound options"] = SoundOptionsPage.Show,
        ["stage"] = StagePage.Show,
        ["styles"] = StylesPage.Show,
        ["texts"] = TextsPage.Show,
        ["widgets"] = WidgetsPage.Show,
    };

    public string Title => "pages";

    public IEnumerable<string> Names => Pages.Keys;

    public Task Show(string name)
    {
        // The page is built before this returns, so the task is already complete; a name missing
        // from the table throws KeyNotFoundException.
        Pages[name]();
        return Task.CompletedTask;
    }
}
