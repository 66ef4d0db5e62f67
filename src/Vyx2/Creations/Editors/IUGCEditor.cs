namespace Vyx2.Creations;

/// <summary>The functions of an editor that model factories need to add an item to its document.</summary>
public interface IUGCEditor
{
    /// <summary>Whether dark letters can hardly be read on the background.</summary>
    bool IsDark => false;

    /// <summary>Adds an element at a free place.</summary>
    /// <param name="shape">Gives the element its size and turn. What room it takes is known only then.</param>
    Task<UGCElement?> AddElement(UGCElementModel model, Action<UGCElement>? shape = null);

    /// <summary>Replaces the current background.</summary>
    Task<UGCElement?> AddBackground(UGCElementModel model);

    Task<MusicElement?> AddMusic(MusicElementModel model, CancellationToken token);

    Task<EffectElement?> AddEffect(EffectElementModel model, CancellationToken token);

    void DeleteElement(UGCElement element);

    /// <summary>Scales the element to a width and keeps its proportions.</summary>
    void FitByWidth(UGCElement element, float size);

    void FitByHeight(UGCElement element, float size);
}
