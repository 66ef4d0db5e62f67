/*
 * Sets the intensity of an effect when the clip begins; other elements are left alone.
 */
namespace Vyx2.Creations;

public sealed class IntensityTrack(IntensityTrackModel model) : StaticTrack<IntensityTrackModel>(model)
{
    public int Intensity => GetTypedModel().Value;

    public override void GoToStart() => (Element as EffectElement)?.SetIntensity(Intensity);
}
