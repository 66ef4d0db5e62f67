namespace Vyx2.Avatars;

/// <summary>Identifies the kind of dressing screen that is open. Counts for as long as the component exists.</summary>
public sealed class AvatarCustomizerIdentifier : ZephraBehaviour
{
    private static readonly StaticState<List<AvatarCustomizerIdentifier>> OpenInstances = new(() => []);

    public static AvatarCustomizerIdentifier? CurrentInstance => OpenInstances.Value.LastOrDefault();

    public AvatarCustomizerType Type { get; set; }

    protected override void OnAwake() => OpenInstances.Value.Add(this);

    protected override void OnDestroyed() => OpenInstances.Value.Remove(this);
}
