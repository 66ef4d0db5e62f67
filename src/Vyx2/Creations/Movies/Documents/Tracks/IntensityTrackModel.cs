namespace Vyx2.Creations;

/// <summary>The strength of an effect.</summary>
public sealed class IntensityTrackModel : StaticTrackModel<int>
{
    public override void ShowStartIn(UGCElementModel element) => (element as EffectElementModel)?.EffectIntensity = Value;
}
