namespace Zephra.Analytics;

/// <summary>The player did something with a thing in the game, such as opening a gift.</summary>
public sealed class EntityActionEvent(string? entity, string? action) : QuillfenBaseEvent("entity_action", "client")
{
    public string? Entity { get; } = entity;

    public string? EntitySub1 { get; set; }

    public string? EntitySub2 { get; set; }

    public string? Action { get; } = action;

    public string? ActionSub1 { get; set; }
}
