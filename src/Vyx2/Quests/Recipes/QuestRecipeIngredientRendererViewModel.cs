using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Provides how much of an ingredient the player has and needs.</summary>
public sealed class QuestRecipeIngredientRendererViewModel(QuestRecipeIngredient ingredient, Quest? subQuest) : ViewModel
{
    public string Picture { get; } = ingredient.SpriteReference;

    public int AmountAvailable { get; } = subQuest?.GetCurrentStepAssumingLinear() ?? 0;

    public int AmountNeeded { get; } = subQuest?.GetMaxStepsAssumingLinear() ?? 0;

    public bool Completed => subQuest is not null && AmountNeeded > 0 && AmountAvailable >= AmountNeeded;
}
