using Engine.UI;
using Vyx2.Avatars;
using Vyx2.Shops;

namespace Engine.Testing;

/// <summary>What a player has typed, chosen and put on at this moment.</summary>
internal sealed class Choices
{
    private readonly Dictionary<Component, string> entries = [];
    private readonly string? outfit = VyxAvatarModel.Active is { } avatar ? string.Join(' ', avatar.GetAllItems().Select(item => item.ItemId).Order()) : null;

    public Choices()
    {
        // The subtitles of a playing movie change by themselves.
        foreach (var field in App.Scenes.FindAll<InputField>().Where(static field => field is { Text.Length: > 0, IsInteractable: true }))
            entries[field] = field.Text;

        // Those that belong together are tabs, which also other things open. A refusal can lead to the ways to earn what is missing.
        foreach (var choice in App.Scenes.FindAll<Toggle>().Where(static choice => choice.Group is null && choice.GetInParents<HowToEarnPopup>() is null))
            entries[choice] = choice.IsOn ? "on" : "off";
    }

    /// <returns>What was there before and is no longer the same, or none.</returns>
    public string? FindChangeSince(Choices before)
    {
        foreach (var (part, former) in before.entries)
        {
            if (entries.TryGetValue(part, out var present) && present != former)
                return $"\"{former}\" to \"{present}\" in {Eye.PathOf(part.Transform)}";
        }

        return before.outfit is { } worn && outfit is not null && worn != outfit ? $"what he wears from {worn} to {outfit}" : null;
    }
}
