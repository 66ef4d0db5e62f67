namespace Vyx2.Quests;

[Authored]
public sealed class QuestRecipeIngredient
{
    /// <summary>A quest that counts this ingredient. Its progress is the amount that the player has.</summary>
    public string SubQuestId { get; set; } = "";

    /// <summary>Asset key of the ingredient's picture.</summary>
    public string SpriteReference { get; set; } = "";
}
