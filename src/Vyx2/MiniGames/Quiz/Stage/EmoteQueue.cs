using Vyx2.Avatars;

namespace Vyx2.MiniGames;

/// <summary>Plays several emotes of an avatar one after another.</summary>
internal sealed class EmoteQueue
{
    private readonly List<string> names = [];
    private AvatarController? player;
    private bool loopLast;

    public void Play(AvatarController? avatar, IReadOnlyList<string> emotes, bool loopLast)
    {
        Clear();
        names.AddRange(emotes);
        this.loopLast = loopLast;
        if (avatar is null || emotes.Count == 0)
            return;

        player = avatar;
        player.OnAnimationEnd += OnAnimationEnd;
        PlayFirst();
    }

    public void Clear()
    {
        names.Clear();
        player.OrNull()?.OnAnimationEnd -= OnAnimationEnd;
        player = null;
    }

    private void PlayFirst() => player!.TriggerEmote(names[0], looped: loopLast && names.Count == 1);

    /// <summary>Starts the next emote. Animations of other tracks, such as a mood or talking, may end in the meantime and are ignored.</summary>
    private void OnAnimationEnd(string name)
    {
        if (names.Count == 0)
        {
            Clear();
        }
        else if (names[0] == name)
        {
            names.RemoveAt(0);
            if (names.Count > 0)
                PlayFirst();
        }
    }
}
