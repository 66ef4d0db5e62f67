namespace Vyx2.Creations;

/// <summary>Says for which competition the browser looks for an entry.</summary>
public sealed class CompetitionBrowserPayload(string competitionId)
{
    public string CompetitionId => competitionId;
}
