using Vyx2.Creations;

namespace Plays;

public sealed partial class Player
{
    public Player BeginsAPage() => Does(() =>
    {
        UGCManager.Instance.CreateNew("ArtBooks");
        return Task.CompletedTask;
    }).Sees("Save").Finds(() => ArtBookEditor.Instance!.BackgroundElement != null);

    public Player PutsASticker() => Does(async () =>
    {
        var sticker = await ArtBookEditor.Instance!.AddElement(new SpriteElementModel(UGCElementType.Sprite) { GraphicsKey = "sticker_sun" });
        ArtBookEditor.Instance.FitByWidth(sticker!, 5f);
        ArtBookEditor.Instance.SetSelectedElement(sticker!);
    });
}
