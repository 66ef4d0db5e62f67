/*
 * Shows one ingredient on a recipe card as a picture, a count such as "2/5" and a check mark once
 * enough is available.
 */
using Engine.Text;
using Zephra.UI;

namespace Vyx2.Quests;

public sealed class QuestRecipeIngredientRendererView : ZephraItemRenderer<QuestRecipeIngredientRendererViewModel>
{
    [Authored]
    private SceneObject CheckMark { get; set; } = null!;

    [Authored]
    private ZephraImage Preview { get; set; } = null!;

    [Authored]
    private TextGraphic Label { get; set; } = null!;

    public override void SetModel(QuestRecipeIngredientRendererViewModel model)
    {
        base.SetModel(model);
        CheckMark.SetActive(model.Completed);
        Label.Text = $"{model.AmountAvailable}/{model.AmountNeeded}";
        // Without a picture key, Preview keeps what it already shows.
        if (model.Picture.Length > 0)
            Preview.Load(model.Picture);
    }
}
