/*
 * Fills a menu card from a MiniGameFactory and passes clicks to the given action. The picture is
 * set when its loading completes, so the card may become active before that.
 */
using Engine.Drawing;
using Engine.UI;
using Vyx2.Quests;
using Zephra.Assets;

namespace Vyx2.MiniGames;

/// <summary>The card of a mini-game in the menu.</summary>
public sealed class MiniGameCard : Component
{
    /// <summary>
    /// Kept from Show until the card is removed, when it is disposed; null if Show never ran.
    /// </summary>
    private IAssetLoader<Sprite>? pictureLoader;

    [Authored]
    private Button Button { get; set; } = null!;

    [Authored]
    private Image Picture { get; set; } = null!;

    [Authored]
    private TemplateLocalize Label { get; set; } = null!;

    [Authored]
    private TemplateGUID Guid { get; set; } = null!;

    public void Show(MiniGameFactory game, Action onChosen)
    {
        Button.Clicked.Add(onChosen);
        Label.Key = game.NameKey;
        Guid.Id = game.CardId;
        pictureLoader = Managers.AssetManager.LoadAssetAsync<Sprite>(game.Snapshot);
        pictureLoader.Completed += loaded => Picture.Sprite = loaded.Result;
        SceneObject.SetActive(true);
    }

    protected override void OnRemoved() => pictureLoader?.Dispose();
}
