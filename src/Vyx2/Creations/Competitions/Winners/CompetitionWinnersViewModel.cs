using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Who has won, and with what.</summary>
public sealed class CompetitionWinnersViewModel : ViewModel
{
    private const int NumberOfWinners = 3;

    /// <summary>None hides the winners of the competition before.</summary>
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

    /// <summary>The profiles in the order of the places.</summary>
    public string[] WinnerIds { get; private set => SetField(ref field, value); } = [];

    /// <summary>Always three.</summary>
    public CompetitionWinnerUgcViewModel[] UgcViewModels { get; } =
        [.. Enumerable.Range(0, NumberOfWinners).Select(_ => ViewModelFactory.Create<CompetitionWinnerUgcViewModel>())];

    /// <summary>Its maker has withdrawn the creation.</summary>
    public void HideWinner(string? ugcId)
    {
        foreach (var winner in UgcViewModels.Where(winner => winner.Id == ugcId))
            winner.Invalidate();
    }
}
