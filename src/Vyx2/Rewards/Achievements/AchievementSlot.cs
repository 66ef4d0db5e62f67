/*
 * Shows one badge, or hides the picture if the model is null, and opens a popup beside it on a
 * click. Setup can be called repeatedly to change the badge; Destroy detaches the click and closes
 * the popup.
 */
using Engine.UI;
using Vyx2.UI;

namespace Vyx2.Rewards;

/// <summary>A place for a badge. A click explains the badge.</summary>
public sealed class AchievementSlot : ZephraBehaviour
{
    private const string InfoTemplate = "ui_profile_achievement_info";

    private AchievementInfoPopup? achievementInfoPopup;

    public RectTransform Container { get; set; } = null!;

    public Button Button { get; set; } = null!;

    public AchievementRenderer Renderer { get; set; } = null!;

    public AchievementModel? Model { get; private set; }

    public void Setup(AchievementModel? model)
    {
        Model = model;
        // The handler is removed before it is added, so that repeated setups do not attach it
        // twice.
        Button.TearDown(Clicked).Setup(Clicked, model is not null);
        Renderer.SceneObject.SetActive(model is not null);
        if (model is not null)
            Renderer.Setup(model);
    }

    public void Destroy()
    {
        Model = null;
        Button.TearDown(Clicked);
        achievementInfoPopup.OrNull()?.Close();
    }

    private void Clicked()
    {
        // The model is captured here, so the popup explains the badge that was clicked even if the
        // slot changes while the popup loads.
        if (Model is { } model)
            Explain(model).Detach("A badge was not explained");
    }

    private async Task Explain(AchievementModel model)
    {
        // Kept in the field so that Destroy can close it. It can be null, and then nothing is
        // shown.
        achievementInfoPopup = await Managers.ViewManager.OpenTemplateAsync<AchievementInfoPopup>(InfoTemplate, nameof(UIConfig.FixedLayers.Back), Lifetime);
        achievementInfoPopup?.SetModel(model, Container);
    }
}
