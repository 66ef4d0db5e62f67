/*
 * Strikes a text through over time by rebuilding it, as frames pass, from a struck part and an
 * untouched rest. StartStrikethrough takes over the text and sets the timer to the delay; OnUpdate
 * counts it down and moves characterIndex forward. At the last letter the component destroys
 * itself, which also ends the sound.
 */
using Engine.Text;
using Vyx2.Assets;
using Zephra.Assets;

namespace Vyx2.UI;

/// <summary>Strikes a text through letter by letter, with the sound of a pen.</summary>
public sealed class StrikeThroughAnimation : ZephraBehaviour
{
    private const string ScratchSound = "cross_out_loop_event";

    private string message = "";
    private int characterIndex;
    private float timer;
    private IAudioInstance? scratching;

    [Authored]
    private TextGraphic Text { get; set; } = null!;

    [Authored]
    private float TimePerCharacter { get; set; } = 0.03f;

    [Authored]
    private float StartDelay { get; set; } = 1f;

    /// <summary>Longest duration of the whole animation in seconds; 0 for no limit.</summary>
    [Authored]
    private float MaxTime { get; set; }

    [Authored]
    private bool UseCustomStrikeColor { get; set; }

    [Authored]
    private Color StrikeColor { get; set; }

    [Authored]
    private bool UseCustomToTextColor { get; set; }

    /// <summary>The colour of the letters that are already struck through.</summary>
    [Authored]
    private Color ToTextColor { get; set; }

    [Authored]
    private bool StrikeOnStart { get; set; }

    /// <summary>
    /// Counts the letters taken over at the last start, so before any start it gives the delay
    /// alone.
    /// </summary>
    public float GetTotalTime() => StartDelay + TimePerCharacter * message.Length;

    /// <param name="maxTime">Longest duration of the whole animation in seconds.</param>
    public void StartStrikethrough(float maxTime)
    {
        MaxTime = maxTime;
        StartStrikethrough();
    }

    public void StartStrikethrough()
    {
        // Kept without tags, so that each update wraps the plain letters and the tags don't pile
        // up.
        message = Text.Text;
        Text.IsRich = true;
        // Shortens the delay, not the time per letter. With a limit of 2 s and 0.03 s per letter,
        // 40 letters need 1.2 s and leave 0.8 s of delay; 100 letters need 3 s, so the timer
        // starts at -1 and the first update strikes about a second's worth at once.
        if (MaxTime != 0f && GetTotalTime() > MaxTime)
            StartDelay = MaxTime - TimePerCharacter * message.Length;
        timer = StartDelay;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (StrikeOnStart)
            StartStrikethrough();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (message.Length == 0)
            return;

        timer -= App.Clock.DeltaTime;
        if (timer > 0f)
            return;

        // The index is still 0 only at the first letter, so the loop is started once.
        if (characterIndex == 0)
            scratching = AudioMappingController.Instance.PlaySound(ScratchSound, loop: true);
        // Makes up for long frames: at 0.03 s per letter, a timer of -0.1 strikes four letters and
        // ends at 0.02, which counts towards the next.
        for (; timer <= 0f && characterIndex < message.Length; timer += TimePerCharacter)
            characterIndex++;
        Text.Text = Strike(message[..characterIndex]) + message[characterIndex..];
        if (characterIndex == message.Length)
            Destroy();
    }

    protected override void OnDestroyed()
    {
        scratching?.FadeOut(0f);
        base.OnDestroyed();
    }

    private string Strike(string letters)
    {
        var colored = UseCustomToTextColor ? $"<color=#{ToTextColor.ToHex()}>{letters}</color>" : letters;
        return UseCustomStrikeColor ? $"<s color=#{StrikeColor.ToHex()}>{colored}</s>" : $"<s>{colored}</s>";
    }
}
