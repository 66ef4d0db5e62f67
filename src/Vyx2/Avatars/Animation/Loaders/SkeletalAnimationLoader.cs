namespace Vyx2.Avatars;

/// <summary>Uses an animation's name as the asset key of its add-on. In "asset?animation", the first part is the key.</summary>
public sealed class SkeletalAnimationLoader : AnimationLoaderBase
{
    private protected override ValueTask<string> AssetKeyOf(AddOnKind kind, string name, CancellationToken token) =>
        new(name.IndexOf('?') is > 0 and var mark ? name[..mark] : name);

    private protected override string DescribeFailure(string key, string reason) => $"Loading asset with name {key} failed! {reason}";
}
