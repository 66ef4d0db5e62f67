/*
 * Presents the backend's CompetitionData as an ICompetition and adds a status that can be changed.
 */
namespace Vyx2.Creations;

public sealed class Competition(CompetitionData data) : ICompetition
{
    public string? Id => data.CompetitionId;

    public string? Title => data.Title;

    public string? BodyText => data.BodyText;

    public string? ImageUrl => data.ImageUrl;

    public DateTime StartTime => data.StartTime;

    public DateTime EndTime => data.EndTime;

    /// <summary>
    /// Further accepted types are ignored; without any, this is null.
    /// </summary>
    public string? Type => data.AcceptedTypes?.FirstOrDefault();

    /// <summary>
    /// CompetitionController replaces this for competitions outside their time span.
    /// </summary>
    public CompetitionStatus Status { get; set; } = CompetitionStatus.Open;
}
