namespace Vyx2.Avatars;

/// <summary>Tells, as long as it lives, which kind of dressing screen is open.</summary>
public sealed class AvatarCustomizerIdentifier : ZephraBehaviour
{
    private static readonly StaticState<List<AvatarCustomizerIdentifier>> OpenInstances = new(() => []);

    public static AvatarCustomizerIdentifier? CurrentInstance => OpenInstances.Value.LastOrDefault();

    public AvatarCustomizerType Type { get; set; }

    protected override void OnAwake() => OpenInstances.Value.Add(this);

    protected override void OnDestroyed() => OpenInstances.Value.Remove(this);
}
