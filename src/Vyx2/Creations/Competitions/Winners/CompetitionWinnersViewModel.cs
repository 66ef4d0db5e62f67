using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The winners of a competition and their creations.</summary>
public sealed class CompetitionWinnersViewModel : ViewModel
{
    private const int NumberOfWinners = 3;

    /// <summary>The winners to show. An empty value hides the winners of the competition that was shown before.</summary>
    public ICompetitionPlacement[]? Placements
    {
        get;
        set
        {
            field = value;
            var placed = (value ?? []).Take(NumberOfWinners).ToArray();
            for (var i = 0; i < UgcViewModels.Length; i++)
            {
                if (i < placed.Length)
                    UgcViewModels[i].LoadUgc(placed[i].UgcId ?? "");
                else
                    UgcViewModels[i].Invalidate();
            }

            WinnerIds = [.. placed.Select(placement => placement.ProfileId ?? "")];
        }
    }

    /// <summary>The ids of the winners' profiles, the first place first.</summary>
    public string[] WinnerIds { get; private set => SetField(ref field, value); } = [];

    /// <summary>The winning creations; always three models, whether or not there are as many winners.</summary>
    public CompetitionWinnerUgcViewModel[] UgcViewModels { get; } =
        [.. Enumerable.Range(0, NumberOfWinners).Select(_ => ViewModelFactory.Create<CompetitionWinnerUgcViewModel>())];

    /// <summary>Hides a winning creation that its author has withdrawn.</summary>
    public void HideWinner(string? ugcId)
    {
        foreach (var winner in UgcViewModels.Where(winner => winner.Id == ugcId))
            winner.Invalidate();
    }
}
