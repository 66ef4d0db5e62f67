/*
 * Loads the layout quiz_debug and looks up the two texts that QuizNotes fills; both are null until
 * SetupComponents has run, so callers have to check them.
 */
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Shows a headline and a text with information for developers.</summary>
public sealed class DebugUI : QuizScreen
{
    public TextUI? HeaderText { get; private set; }

    public TextUI? FieldText { get; private set; }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "quiz_debug";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        HeaderText = GetComponentById<TextUI>("header");
        FieldText = GetComponentById<TextUI>("field");
    }
}
