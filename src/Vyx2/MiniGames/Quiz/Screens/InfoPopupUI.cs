using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Tells the player what the game is waiting for.</summary>
public sealed class InfoPopupUI : QuizScreen
{
    public TextUI? Headline { get; private set; }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "quiz_info_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        Headline = GetComponentById<TextUI>("headline");
    }
}
