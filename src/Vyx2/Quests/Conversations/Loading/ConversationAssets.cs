/*
 * Loads the configuration of a conversation, then each template and screen that its pages name,
 * and hands them out by name. Load has to finish before Template and Screen can be relied on. A
 * template or screen that fails does not stop the load; its lookup can give null, which callers
 * must handle. An instance serves one conversation, since loading again would add names that the
 * dictionaries already hold. The owner calls Destroy at the end, even if loading was cut short.
 */
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>
/// All assets that the pages of a conversation need. They are loaded before the first page, so that turning pages needs no waiting.
/// </summary>
public sealed class ConversationAssets
{
    private const string DefaultLayer = nameof(UIConfig.FixedLayers.Back);

    private readonly AssetLoaderHandler<ConversationConfig> config = new();
    /// <summary>
    /// One copy per name, so pages and sides that name the same character share one object.
    /// </summary>
    private readonly Dictionary<string, AssetLoaderHandler<SceneObject>> templates = [];
    private readonly Dictionary<string, UILoadable> screens = [];

    /// <summary>The conversation, or null until it has loaded.</summary>
    public ConversationConfig? Config => config.Result;

    /// <summary>The UI layer in which the conversation opens.</summary>
    public string Layer { get; private set; } = DefaultLayer;

    /// <exception cref="ItemNotFoundException">There is no such conversation.</exception>
    public async Task Load(string conversationId, string? overrideLayer, CancellationToken token)
    {
        try
        {
            await config.Load(conversationId, token, throwIfLoadFailed: true);
        }
        catch (ItemNotFoundException e)
        {
            // Reported here with the id, then rethrown so that the caller ends the conversation.
            Report.Exception(e, "There is no conversation " + conversationId);
            throw;
        }

        // The first layer that is not empty wins: with no override and none in the file, it is
        // "Back". This has to precede LoadPages, which opens the screens in this layer.
        Layer = ((string?[])[overrideLayer, Config!.OverrideLayer, DefaultLayer]).First(layer => !string.IsNullOrEmpty(layer))!;
        await LoadPages(Config, token);
    }

    /// <summary>The copy of a template. Null if it could not be loaded.</summary>
    public SceneObject? Template(string? name) => templates.GetValueOrDefault(name ?? "")?.Result.OrNull();

    public UILoadable? Screen(string? name) => screens.GetValueOrDefault(name ?? "").OrNull();

    public void Destroy()
    {
        // Both dictionaries may be empty or hold unfinished entries here, because a conversation
        // can be closed while it loads.
        foreach (var template in templates.Values)
            template.Destroy();
        foreach (var screen in screens.Values)
            screen.OrNull()?.Close();
        config.Destroy();
    }

    private async Task LoadPages(ConversationConfig conversation, CancellationToken token)
    {
        var pages = conversation.Pages;
        // Names may be empty or repeat across pages; the loops below drop both cases, as Add would
        // throw on a repeated key.
        string?[] objects =
        [
            ConversationConstants.ConversationDisplayerLeft, ConversationConstants.ConversationDisplayerRight,
            conversation.AvatarLeftFields.Avatar, conversation.AvatarRightFields.Avatar,
            .. pages.SelectMany(page => (string?[])[page.AvatarLeftOverride.Avatar, page.AvatarRightOverride.Avatar, .. page.ContainersWithTemplates.Select(entry => entry.Content)]),
        ];
        string?[] layouts =
        [
            conversation.BubbleLoadable, conversation.LayoutLoadable,
            .. pages.SelectMany(page => (string?[])[page.OverrideLayoutLoadable, page.OverrideBubbleLoadable, .. page.ContainersWithLoadables.Select(entry => entry.Content)]),
        ];

        foreach (var name in objects.Distinct())
        {
            if (!string.IsNullOrEmpty(name))
                templates.Add(name, new AssetLoaderHandler<SceneObject>());
        }

        // ToList starts the loads now, so they run while the screens open. Select alone would
        // delay them until WhenAll. The handlers are all stored beforehand, so Destroy reaches
        // each one.
        var loads = templates.Select(template => template.Value.Load(template.Key, token, throwIfLoadFailed: false)).ToList();
        foreach (var name in layouts.Distinct())
        {
            if (!string.IsNullOrEmpty(name))
                screens.Add(name, Managers.UIManager.OpenByResourceId<UILoadable>("", name, Layer, showAtStart: false));
        }

        await Task.WhenAll(loads);
        // Dead and failed screens count as finished; otherwise a single broken one would keep the
        // conversation waiting until it is cancelled.
        await App.Loop.Until(() => screens.Values.All(screen => !screen.IsAlive() || screen.IsLoaded() || screen.IsFailed()), token);
    }
}
