using Vyx2.Avatars;

namespace Vyx2.MiniGames;

/// <summary>Lets an avatar play one emote after the other.</summary>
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

    /// <summary>Whatever else ends meanwhile, a mood or a word, says nothing about the queue.</summary>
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
