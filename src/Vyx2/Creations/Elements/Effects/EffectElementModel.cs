/*
 * Stores an effect and its strength, counted from 0; EffectElement writes the limited value back,
 * so 5 becomes 2 if there are three.
 */
namespace Vyx2.Creations;

public sealed class EffectElementModel() : UGCElementModel(UGCElementType.Effect)
{
    public string? AssetKey;
    public int EffectIntensity = 1;
}
