/*
 * Connects a recipe card to its view model. The craft button follows the model's command, the
 * ingredient list fills the places of the template, and the close button or a click on the overlay
 * closes the card.
 */
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>The card of a recipe. The template determines how many ingredients it can show.</summary>
public sealed class QuestRecipeViewStatic : ViewModelView<QuestRecipeViewModel>
{
    [Authored]
    private List<QuestRecipeIngredientRendererView> Ingredients { get; set; } = [];

    [Authored]
    private Button CraftButton { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private OverlaySettings Overlay { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        Overlay.OverlayClicked += Close;
        CloseButton.Clicked.Add(Close);
    }

    protected override void OnViewModelSet()
    {
        // The list is replaced once the amounts have loaded, and this binding then fills the
        // places.
        Bind(nameof(QuestRecipeViewModel.IngredientViewModels)).To(ShowIngredients);
        Bind(CraftButton).To(ViewModel!.CraftRecipeCommand);
    }

    private void ShowIngredients()
    {
        var models = ViewModel!.IngredientViewModels;
        if (Ingredients.Count < models.Count)
            Report.Error($"A recipe shows {Ingredients.Count} of its {models.Count} ingredients");
        foreach (var (index, place) in Ingredients.Index())
        {
            // Places without an ingredient are hidden: with 4 places and 3 models, index 3 is
            // switched off. While the list is empty, that applies to all places.
            place.SceneObject.SetActive(index < models.Count);
            if (index < models.Count)
                place.SetModel(models[index]);
        }
    }
}
