/*
 * Counts a recipe's ingredients from the progress of their sub-quests, and offers a command that
 * completes a part of the recipe's quest on the server. WithContext has to be called first: it
 * finds the quest and starts the counting, and the command stays disabled until the list is
 * filled.
 */
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Provides the ingredients of a recipe, and makes it when all are available.</summary>
public sealed class QuestRecipeViewModel : ViewModel
{
    private readonly RelayCommand craftRecipeCommand;
    private Quest? quest;
    private bool isCrafting;

    public QuestRecipeViewModel() => craftRecipeCommand = new RelayCommand(() => Craft().Detach("A recipe was not made"), CanCraft);

    /// <summary>The ingredients. Empty until the player's amounts have loaded.</summary>
    public IReadOnlyList<QuestRecipeIngredientRendererViewModel> IngredientViewModels { get; private set => SetField(ref field, value); } = [];

    public ICommand CraftRecipeCommand => craftRecipeCommand;

    public QuestRecipeViewModel WithContext(QuestRecipe recipe)
    {
        quest = QuestManager.GetQuest(recipe.QuestId);
        CountIngredients(recipe.Ingredients).Detach("The ingredients of a recipe were not counted");
        return this;
    }

    /// <summary>
    /// The count is checked because All is true for an empty list, which is also the state before
    /// counting ends. With ingredients at 3/3 and 1/2, All is false and nothing can be made.
    /// </summary>
    public bool CanCraft() => !isCrafting && quest is { IsFullyProgressed: false } && IngredientViewModels.Count > 0 && IngredientViewModels.All(ingredient => ingredient.Completed);

    private async Task CountIngredients(List<QuestRecipeIngredient> ingredients)
    {
        List<QuestRecipeIngredientRendererViewModel> counted = [];
        // A sub-quest that is not found gives 0/0, which does not count as completed.
        foreach (var ingredient in ingredients)
            counted.Add(new QuestRecipeIngredientRendererViewModel(ingredient, await QuestManager.TryGetQuest(ingredient.SubQuestId)));
        IngredientViewModels = counted;
        craftRecipeCommand.RaiseCanExecuteChanged();
    }

    private async Task Craft()
    {
        isCrafting = true;
        craftRecipeCommand.RaiseCanExecuteChanged();
        try
        {
            await QuestManager.SetQuestPartAsCompletedOnServer(quest!);
        }
        finally
        {
            // Reset in the finally block, so that a failed request also makes the command
            // available again.
            isCrafting = false;
            craftRecipeCommand.RaiseCanExecuteChanged();
        }
    }
}
