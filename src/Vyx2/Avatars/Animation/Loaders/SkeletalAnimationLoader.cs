namespace Vyx2.Avatars;

/// <summary>Takes the name of a movement for the key of its add-on; of "asset?animation" the first part.</summary>
public sealed class SkeletalAnimationLoader : AnimationLoaderBase
{
    private protected override ValueTask<string> AssetKeyOf(AddOnKind kind, string name, CancellationToken token) =>
        new(name.IndexOf('?') is > 0 and var mark ? name[..mark] : name);

    private protected override string DescribeFailure(string key, string reason) => $"Loading asset with name {key} failed! {reason}";
}
