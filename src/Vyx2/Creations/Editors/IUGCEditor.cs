namespace Vyx2.Creations;

/// <summary>What the model factories need of an editor to add an item to its document.</summary>
public interface IUGCEditor
{
    Task<UGCElement?> AddElement(UGCElementModel model);

    /// <summary>Takes the place of the former background.</summary>
    Task<UGCElement?> AddBackground(UGCElementModel model);

    Task<MusicElement?> AddMusic(MusicElementModel model, CancellationToken token);

    Task<EffectElement?> AddEffect(EffectElementModel model, CancellationToken token);

    void DeleteElement(UGCElement element);

    /// <summary>Scales the element evenly to a width.</summary>
    void FitByWidth(UGCElement element, float size);

    void FitByHeight(UGCElement element, float size);
}
