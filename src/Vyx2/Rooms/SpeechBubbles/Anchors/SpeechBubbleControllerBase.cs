using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Keeps a bubble over its speaker, and ends it when its time is over or the speaker is gone.</summary>
public abstract class SpeechBubbleControllerBase
{
    private SpeechBubble? speechBubble;

    public event Action<SpeechBubbleControllerBase>? Expired;

    /// <summary>Null before and after it is shown.</summary>
    public SpeechBubble? Bubble => speechBubble;

    /// <summary>The same for all bubbles of one speaker.</summary>
    public abstract string UniqueId { get; }

    /// <summary>Null once the speaker is gone.</summary>
    protected abstract Vector3? WorldPosition { get; }

    public void SetupSpeechBubble(SpeechBubble bubble)
    {
        speechBubble = bubble;
        bubble.Expired += OnSpeechBubbleExpired;
    }

    public void UpdatePosition()
    {
        if (WorldPosition is { } position)
            speechBubble?.SetWorldPosition(position);
        else
            OnSpeechBubbleExpired();
    }

    public void DestroyBubble()
    {
        speechBubble?.Expired -= OnSpeechBubbleExpired;
        speechBubble?.Destroy();
        speechBubble = null;
    }

    private void OnSpeechBubbleExpired()
    {
        DestroyBubble();
        Expired?.Invoke(this);
    }
}
