/*
 * Starts the loading of the core assets, waits for them and hands their loaders to the asset
 * holder. StartLoading collects the loaders in one group and Finish waits for that group;
 * ProcessPrepareCoreAssets calls the same two methods but owns the group itself.
 * Managers.AssetManager and GameConfig must be set before either way begins.
 */
using Zephra.Assets;
using Zephra.Shops;
using Zephra.UI;

namespace Zephra.Startup;

/// <summary>Loads what the whole session needs: texts, avatars, emojis, particles and the settings of analytics.</summary>
public sealed class PrepareCoreAssetsStep() : BootstrapStepBase(nameof(PrepareCoreAssetsStep))
{
    protected override async Task RunInternal(CancellationToken token)
    {
        var holder = ServiceLocator.GetInstance<IAssetHolder>();
        // Both loads are started before either is awaited, so they can run side by side.
        var (assets, texts) = (StartLoading(), CheckGameVersionStep.LoadTexts(token));
        // Throws if the group failed, so the holder below receives only the loaders of a group
        // that succeeded.
        await Finish(assets, token);
        foreach (var loader in assets.Result)
            holder.KeepAlive(loader);

        // The first screen may be there before anything else waits for its words.
        await texts;

        // A new player dresses his avatar on his first screen.
        await App.Loop.Until(static () => Managers.ShopConfigManager.IsReady && Managers.ColorPaletteManager.IsReady, token);

        // This popup reports a lost connection, so it has to be loaded while there is one.
        holder.KeepAlive(Managers.AssetManager.LoadAssetAsync<SceneObject>(TemplateResolver.GetVariantAddress(ViewManagerExtensions.FlexPopup)));
    }

    internal static AssetLoaderGroup StartLoading()
    {
        var config = GameConfig.Instance ?? throw new InvalidOperationException("No GameConfig");
        AudioControls.CreateInstance(config.AudioMixer);

        var assets = new AssetLoaderGroup();
        // Without an avatar configuration this part is skipped, but a configuration without any
        // asset keys stops the start.
        if (config.AvatarConfiguration is { } avatars)
        {
            if (avatars.GetDefaultAvatarAssetKeys() is not { Count: > 0 } keys)
                throw new InvalidOperationException("No AvatarAssetKeys");
            foreach (var key in keys)
                assets.Add(Managers.AssetManager.LoadAssetBlind<TextAsset>(key, ZephraFileExtensions.JSON));
        }

        if (config.UIConfig.EmojiMappingBaseAddress is { Length: > 0 } address)
        {
            // The suffix is appended as it is, so a base address of emoji_ would load emoji_hd.
            var emojis = Managers.AssetManager.LoadAssetAsync<SpriteAssetMapping>(address + "hd");
            emojis.Completed += ShowEmojis;
            assets.Add(emojis);
        }

        assets.Add(Managers.AssetManager.LoadAssetAsync<TextAsset>("quillfen_config"));
        foreach (var particles in config.ParticlesConfigs)
            assets.Add(Managers.AssetManager.LoadAssetAsync<ParticlesConfig>(particles));
        return assets;
    }

    internal static async Task Finish(AssetLoaderGroup assets, CancellationToken token)
    {
        var done = new TaskCompletionSource();
        assets.Completed += _ => done.TrySetResult();
        // A cancellation ends the waiting only. The group goes on loading and still belongs to the
        // caller.
        await done.Task.WaitAsync(token);
        // Completed is raised for a failed group too, so the status has to be checked after the
        // wait.
        if (assets.Status == AssetLoaderStatus.Failed)
            throw new InvalidOperationException("Failed to load core assets: " + assets.ErrorMessage);
    }

    private static void ShowEmojis(IAssetLoader<SpriteAssetMapping> loader)
    {
        // A failed load, or one without a result, leaves the present emoji sheets as they are.
        if (loader is not { Status: AssetLoaderStatus.Succeeded, Result: { } mapping })
            return;

        // Cleared first, so that a second run replaces the sheets instead of adding them again.
        App.Fonts.Emojis.Clear();
        foreach (var sheet in mapping.Assets)
        {
            App.Fonts.Emojis.Add(sheet);
            // Runs on the thread pool and is not awaited, so this callback returns without waiting
            // for the textures.
            Task.Run(sheet.Texture.StayReady);
        }
    }
}
