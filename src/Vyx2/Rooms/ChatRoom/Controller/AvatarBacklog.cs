namespace Vyx2.Rooms;

/// <summary>Stores commands for avatars that have entered the room but cannot move yet, and runs them later.</summary>
public sealed class AvatarBacklog
{
    private readonly Dictionary<int, List<(Cue Kind, Action Play)>> waiting = [];

    /// <summary>Kinds of commands. Of moods and deeds only the latest is kept; of triggers, which an avatar has walked into, all are kept.</summary>
    public enum Cue
    {
        Mood,
        Trigger,
        Deed,
    }

    public void Open(int avatarId) => waiting[avatarId] = [];

    /// <summary>Runs the command at once if the avatar is ready; otherwise stores it.</summary>
    public void Play(int avatarId, Cue kind, Action play)
    {
        if (!waiting.TryGetValue(avatarId, out var cues))
        {
            play();
            return;
        }

        if (kind != Cue.Trigger)
            cues.RemoveAll(cue => cue.Kind == kind);
        cues.Add((kind, play));
    }

    public void CatchUp(int avatarId)
    {
        if (!waiting.Remove(avatarId, out var cues))
            return;

        foreach (var cue in cues.OrderBy(cue => cue.Kind))
            cue.Play();
    }

    public void Drop(int avatarId) => waiting.Remove(avatarId);
}
