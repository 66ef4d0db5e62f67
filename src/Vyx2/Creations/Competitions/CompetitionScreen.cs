/*
 * Fills a board with the picture and title of one competition. At the start it either repeats
 * Refresh, to follow the latest competition, or runs it once for a fixed id. Refresh loads the
 * title and the picture independently, and remembers the id once the picture is there, so that
 * later rounds with the same competition end early. The board owns its picture and destroys it
 * when a new one comes or when it is released itself.
 */
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Vyx2.Assets;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>A board in a room that shows a competition.</summary>
public sealed class CompetitionScreen : ZephraBehaviour
{
    private const float RefreshEvery = 300f;

    private ICompetition? competitionData;
    private Texture? picture;
    /// <summary>
    /// Set only together with a picture. If none arrives, the ids still differ, and the next
    /// repeated refresh tries again.
    /// </summary>
    private string? idOfPicture;

    /// <summary>Whether the board always shows the latest competition instead of the one with a given id.</summary>
    [Authored]
    private bool ShowLatest { get; set; } = true;

    [Authored]
    private string? CompetitionId { get; set; }

    [Authored]
    private RawImage ContentRenderer { get; set; } = null!;

    [Authored]
    private TextGraphic TitleTextfield { get; set; } = null!;

    private static ICompetitionController Competitions => ServiceLocator.GetInstance<ICompetitionController>();

    /// <summary>The competition on the board; null until one is shown.</summary>
    public string? GetCompetitionId() => competitionData?.Id;

    /// <summary>Loads the competition, unless the room is only a preview without a backend.</summary>
    protected override void OnStart()
    {
        if (DataModels.Get<SceneData>().Room is null)
            return;

        const string Failure = "A board cannot read its competition";
        if (ShowLatest)
            RepeatedWork.Every(RefreshEvery, () => Refresh(Lifetime), Failure, Lifetime);
        else
            Refresh(Lifetime).Detach(Failure);
    }

    protected override void Release()
    {
        picture?.Destroy();
        base.Release();
    }

    private async Task Refresh(CancellationToken token)
    {
        // A first page with a single item is enough for the latest competition. In the other case,
        // CompetitionId must have been set on the board.
        var competition = ShowLatest
            ? (await Competitions.GetCompetitions(1, 1, includeFuture: false, token)).FirstOrDefault()
            : await Competitions.GetCompetition(CompetitionId!, token);
        // If no competition is found, the board keeps what it shows.
        if (competition is null || competition.Id == idOfPicture)
            return;

        competitionData = competition;
        // Not awaited, so that the picture does not wait for the texts and a failure of one does
        // not stop the other.
        SetTitleText(competition, token).Detach("A board shows no title");
        ShowPicture(await Competitions.GetCompetitionImage(competition.ImageUrl ?? "", token), competition.Id);
    }

    private void ShowPicture(Texture? newPicture, string? id)
    {
        if (newPicture is null)
            return;

        // The former picture is destroyed only now that its successor has arrived, so the board
        // does not go blank during loading.
        picture?.Destroy();
        ContentRenderer.Texture = picture = newPicture;
        idOfPicture = id;
    }

    private async Task SetTitleText(ICompetition competition, CancellationToken token)
    {
        var texts = ServiceLocator.GetInstance<IVYX2OnDemandLocalizationManager>();
        await texts.LoadData(VYX2LocalizationSource.Marketing, token);
        var key = competition.Title ?? "";
        // An unknown key is shown as it is; a missing title gives an empty text.
        TitleTextfield.Text = texts.TryGetValue(VYX2LocalizationSource.Marketing, key, out var text) ? text : key;
    }
}
