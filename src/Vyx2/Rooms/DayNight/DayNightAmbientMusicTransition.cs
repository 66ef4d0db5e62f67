namespace Vyx2.Rooms;

/// <summary>Gives a room other music by night.</summary>
public sealed class DayNightAmbientMusicTransition : DayNightTransitionBase
{
    private const float MusicFadeDuration = 1f;
    private const float AmbientSoundVolume = 1f;

    public string DayAmbientMusic { get; set; } = "";

    public string NightAmbientMusic { get; set; } = "";

    protected override void RefreshDayTime() => DoTransition(fastTransition: false);

    protected override void DoTransition(bool fastTransition) => Change(IsDay() ? DayAmbientMusic : NightAmbientMusic).Detach("The music does not follow day and night");

    private async Task Change(string music)
    {
        // A room that has lost its connection begins its music anew when it is back.
        this.Get<AmbientMusic>()?.SoundName = music;
        Managers.AudioManager.StopAmbientSound(MusicFadeDuration);
        await App.Loop.Seconds(MusicFadeDuration, Lifetime);
        Managers.AudioManager.PlayAmbientSound(music, AmbientSoundVolume, MusicFadeDuration);
    }
}
