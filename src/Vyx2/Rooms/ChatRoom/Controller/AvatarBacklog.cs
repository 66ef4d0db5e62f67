namespace Vyx2.Rooms;

/// <summary>Keeps what avatars are told between entering a room and being able to move.</summary>
public sealed class AvatarBacklog
{
    private readonly Dictionary<int, List<(Cue Kind, Action Play)>> waiting = [];

    /// <summary>Of moods and of deeds only the latest counts. Everything that an avatar has walked into does.</summary>
    public enum Cue
    {
        Mood,
        Trigger,
        Deed,
    }

    public void Open(int avatarId) => waiting[avatarId] = [];

    /// <summary>Plays at once for an avatar that is not waited for.</summary>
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
