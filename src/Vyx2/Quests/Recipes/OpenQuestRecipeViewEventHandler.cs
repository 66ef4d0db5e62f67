/*
 * Looks up the recipe that the event names in the recipe config, builds a view model for it and
 * opens the card from the event's template address.
 */
using Zephra.UI;

namespace Vyx2.Quests;

public sealed class OpenQuestRecipeViewEventHandler(IViewManager viewManager) : IEventHandler<OpenQuestRecipeEvent>
{
    private const string QUEST_RECIPES_CONFIG = "quest_recipes_config";

    public void Execute(OpenQuestRecipeEvent e) => Open(e).Detach("A recipe did not open");

    private async Task Open(OpenQuestRecipeEvent e)
    {
        using var loader = Managers.AssetManager.LoadAssetAsync<QuestRecipeConfig>(QUEST_RECIPES_CONFIG);
        // A config that did not load and an unknown name end in the same error. If a name occurs
        // twice, the first entry wins.
        if ((await loader)?.QuestRecipes.Find(known => known.Name == e.RecipeId) is not { } recipe)
        {
            Report.Error($"There is no recipe '{e.RecipeId}' to open");
            return;
        }

        var model = ViewModelFactory.Create<QuestRecipeViewModel>().WithContext(recipe);
        var view = await viewManager.OpenExclusiveTemplateAsync<QuestRecipeViewStatic>(e.ViewAddress, nameof(UIConfig.FixedLayers.Back), CancellationToken.None);
        view?.ViewModel = model;
    }
}
