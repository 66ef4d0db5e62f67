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
    private string? idOfPicture;

    /// <summary>Whether it is always the latest one, or the one with the id.</summary>
    [Authored]
    private bool ShowLatest { get; set; } = true;

    [Authored]
    private string? CompetitionId { get; set; }

    [Authored]
    private RawImage ContentRenderer { get; set; } = null!;

    [Authored]
    private TextGraphic TitleTextfield { get; set; } = null!;

    private static ICompetitionController Competitions => ServiceLocator.GetInstance<ICompetitionController>();

    /// <summary>None until one is shown.</summary>
    public string? GetCompetitionId() => competitionData?.Id;

    /// <summary>A room that is only looked at has no backend to ask.</summary>
    protected override void OnStart()
    {
        if (DataModels.Get<SceneData>().SceneContext is ChatRoomSceneContext)
            Show(Lifetime).Detach("A board shows no competition");
    }

    protected override void Release()
    {
        picture?.Destroy();
        base.Release();
    }

    private async Task Show(CancellationToken token)
    {
        do
        {
            await Refresh(token);
            await App.Loop.Seconds(RefreshEvery, token);
        }
        while (ShowLatest);
    }

    private async Task Refresh(CancellationToken token)
    {
        try
        {
            var competition = ShowLatest
                ? (await Competitions.GetCompetitions(1, 1, includeFuture: false, token))?.FirstOrDefault()
                : await Competitions.GetCompetition(CompetitionId!, token);
            token.ThrowIfCancellationRequested();
            if (competition is null || competition.Id == idOfPicture)
                return;

            competitionData = competition;
            SetTitleText(competition, token).Detach("A board shows no title");
            ShowPicture(await Competitions.GetCompetitionImage(competition.ImageUrl ?? "", token), competition.Id);
        }
        catch (ServiceException)
        {
            // It is tried again.
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            ServiceLocator.GetInstance<ILogIt>().LogException(e, "A board cannot read its competition");
        }
    }

    private void ShowPicture(Texture? newPicture, string? id)
    {
        if (newPicture is null)
            return;

        picture?.Destroy();
        ContentRenderer.Texture = picture = newPicture;
        idOfPicture = id;
    }

    private async Task SetTitleText(ICompetition competition, CancellationToken token)
    {
        var texts = ServiceLocator.GetInstance<IVYX2OnDemandLocalizationManager>();
        await texts.LoadData(VYX2LocalizationSource.Marketing, token);
        var key = competition.Title ?? "";
        TitleTextfield.Text = texts.TryGetValue(VYX2LocalizationSource.Marketing, key, out var text) ? text : key;
    }
}
