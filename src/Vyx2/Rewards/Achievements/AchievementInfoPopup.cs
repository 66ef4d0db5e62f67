using Vyx2.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>A small popup beside a badge that says what the badge is for. It closes at the next press anywhere.</summary>
public sealed class AchievementInfoPopup : View
{
    public AchievementRenderer Achievement { get; set; } = null!;

    public TemplateLocalize NameTextfield { get; set; } = null!;

    public TemplateLocalize DescriptionTextfield { get; set; } = null!;

    public void SetModel(AchievementModel model, RectTransform placedAt)
    {
        SceneObject.SetActive(true);
        Transform.Position = placedAt.Position;
        NameTextfield.Key = model.NameLocalizeKey;
        DescriptionTextfield.Key = model.DescriptionLocalizeKey;
        Achievement.Setup(model);
    }

    protected override void OnFrame()
    {
        if (InputUtility.GetMouseButtonDown(0))
            Close();
    }
}
