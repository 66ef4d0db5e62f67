using Zephra.Account;
using Zephra.Assets;

namespace Vyx2.Quests;

/// <summary>Greets the player by his name, with other words each time.</summary>
public sealed class IntroQuestSpeechBubbleTextController : Component
{
    public int TextOptionCount { get; set; } = 4;

    public TemplateLocalize SpeechBubbleTextLocalizer { get; set; } = null!;

    protected override void OnEnabled() => SpeechBubbleTextLocalizer.SetKeyAndFormat(
        $"VYX2_RADO_INTRO_BUBBLE_{Random.Shared.Next(1, TextOptionCount + 1)}",
        DataModels.Get<UserSession>().Profile?.Name);
}
