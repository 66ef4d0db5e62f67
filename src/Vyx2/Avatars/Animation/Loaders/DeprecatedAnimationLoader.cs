/*
 * Starts loading one config on construction, and each request waits for it before searching the
 * list that suits its kind. The Asset of the entry found becomes the key that the base class
 * loads. A missing config or entry ends the request with an AnimationLoadingException.
 */
using Zephra.Assets;

namespace Vyx2.Avatars;

/// <summary>Looks up the add-on of an animation in an <see cref="AnimationConfig"/>, which must load first.</summary>
public sealed class DeprecatedAnimationLoader : AnimationLoaderBase
{
    private readonly string? configName;
    private readonly IAssetLoader<AnimationConfig>? config;

    public DeprecatedAnimationLoader(string? configName)
    {
        this.configName = configName;
        if (!string.IsNullOrWhiteSpace(configName))
            config = Managers.AssetManager.LoadAssetBlind<AnimationConfig>(configName, ZephraFileExtensions.ASSET);
    }

    public override void Destroy()
    {
        base.Destroy();
        config?.Dispose();
    }

    private protected override async ValueTask<string> AssetKeyOf(AddOnKind kind, string name, CancellationToken token)
    {
        // A blank config name does not fail in the constructor; it surfaces here, on each load.
        if (config is null)
            throw new AnimationLoadingException($"[{nameof(DeprecatedAnimationLoader)}] - Couldn't load animation, provided name is null or empty.");

        await App.Loop.Until(() => config.IsDone, token);
        var list = config.Result ?? throw new AnimationLoadingException(DescribeFailure(configName!, config.ErrorMessage));
        // Keeps the part after the first question mark: "talk_asset?talk" becomes "talk". A name
        // that starts with the mark has index 0 and stays whole.
        name = name.IndexOf('?') is > 0 and var mark ? name[(mark + 1)..] : name;
        // Moods and carriables are listed under prefixed names, so the prefix is added where the
        // caller left it out. Talk shares the animation list.
        return kind switch
        {
            AddOnKind.Mood => Find(list.GetMoodData, Prefixed(SkeletalAvatarConstants.MoodPrefix, name)),
            AddOnKind.Carriable => Find(list.GetCarriableData, Prefixed(SkeletalAvatarConstants.CarriablePrefix, name)),
            _ => Find(list.GetAnimationData, name),
        };
    }

    private protected override string DescribeFailure(string key, string reason) =>
        $"Loading asset with name {key} failed from config {configName}! + {reason}";

    private static string Prefixed(string prefix, string name) => name.StartsWith(prefix, StringComparison.Ordinal) ? name : prefix + name;

    private string Find(Func<string, AnimationConfig.Entry?> lookUp, string name) => lookUp(name)?.Asset
        ?? throw new AnimationLoadingException($"Cannot retrieve data for {name} from config {configName} using method {lookUp.Method.Name}");
}
