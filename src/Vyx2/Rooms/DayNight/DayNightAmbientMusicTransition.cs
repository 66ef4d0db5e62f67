/*
 * Chooses the music by IsDay, so whatever does not count as day gets the night music. The fast
 * flag makes no difference here, and without an AmbientMusic component nothing happens.
 */
namespace Vyx2.Rooms;

/// <summary>Plays different background music in a room at night.</summary>
public sealed class DayNightAmbientMusicTransition : DayNightTransitionBase
{
    public string DayAmbientMusic { get; set; } = "";

    public string NightAmbientMusic { get; set; } = "";

    protected override void RefreshDayTime() => DoTransition(fastTransition: false);

    protected override void DoTransition(bool fastTransition) =>
        this.Get<AmbientMusic>()?.ChangeTo(IsDay() ? DayAmbientMusic : NightAmbientMusic).Detach("The music does not follow day and night");
}
