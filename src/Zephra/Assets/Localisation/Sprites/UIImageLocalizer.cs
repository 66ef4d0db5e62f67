/*
 * Registers with the shared sprite provider on creation, then applies its picture at once and
 * after each language change, until removal unsubscribes and gives the provider back.
 */
using Engine.UI;

namespace Zephra.Assets;

/// <summary>Shows the picture of the player's language.</summary>
public sealed class UIImageLocalizer : Component
{
    private int application;

    [Authored]
    public Image? Image { get; private set; }

    [Authored]
    public LocalizedSpriteProvider? SpriteProvider { get; private set; }

    protected override void OnCreated()
    {
        Image ??= SceneObject.Get<Image>();
        SpriteProvider?.AddUser();
        Managers.LocalizationManager.Changed += ApplySprite;
        ApplySprite();
    }

    protected override void OnRemoved()
    {
        Managers.LocalizationManager.Changed -= ApplySprite;
        SpriteProvider?.Dispose();
    }

    private async void ApplySprite()
    {
        if (!Image.IsAlive() || SpriteProvider is null)
            return;

        // Numbers the requests: if the language changes while request 1 still loads, application
        // becomes 2 and the late result of 1 is dropped below.
        var own = ++application;
        // An async void method gives its caller no task to observe, so a failed load is logged
        // here.
        try
        {
            var sprite = await SpriteProvider.TryGetSprite(Managers.LocalizationManager.Language.SelectedLanguage);
            if (sprite.IsAlive() && own == application && this.IsAlive() && Image.IsAlive())
                Image.Sprite = sprite;
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{this} has no picture");
        }
    }
}
