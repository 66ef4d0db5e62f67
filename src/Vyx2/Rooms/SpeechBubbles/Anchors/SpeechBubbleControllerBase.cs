using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Keeps a speech bubble above its speaker and removes it when its time is over or the speaker has gone.</summary>
public abstract class SpeechBubbleControllerBase
{
    private SpeechBubble? speechBubble;

    public event Action<SpeechBubbleControllerBase>? Expired;

    /// <summary>The bubble, or null before it is shown and after it was removed.</summary>
    public SpeechBubble? Bubble => speechBubble;

    /// <summary>Identifies the speaker, so that a new bubble replaces his previous one.</summary>
    public abstract string UniqueId { get; }

    /// <summary>Where the bubble belongs in the world. Null if the speaker has gone.</summary>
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
