using Zephra.Account;
using Zephra.Assets;

namespace Vyx2.Quests;

/// <summary>Greets the player by his name, with other words each time.</summary>
public sealed class IntroQuestSpeechBubbleTextController : Component
{
    private const string Key = "VYX2_RADO_INTRO_BUBBLE_{0}";

    public int TextOptionCount { get; set; } = 4;

    public TemplateLocalize SpeechBubbleTextLocalizer { get; set; } = null!;

    protected override void OnEnabled() => SpeechBubbleTextLocalizer.SetKeyAndFormat(
        Key.Replace("{0}", Random.Shared.Next(1, TextOptionCount + 1).ToString(), StringComparison.Ordinal),
        DataModels.Get<UserSession>().Profile?.Name);
}
