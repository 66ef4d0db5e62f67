namespace Vyx2.Creations;

/// <summary>Names the competition for which the browser lists possible entries.</summary>
public sealed class CompetitionBrowserPayload(string competitionId)
{
    public string CompetitionId => competitionId;
}
