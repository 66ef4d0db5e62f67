using System.Numerics;
using System.Runtime.CompilerServices;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>
/// A screen, or a part of one, that has a layout file of its own. Derived classes look up their parts in
/// <see cref="SetupComponents"/>. If the file is in memory already, the screen may be loaded when the call that opens it returns.
/// </summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public class UILoadable : UIBase, IDisposable
{
    public const string TypeName = "loadable";
    public const string IdKey = "id";
    public const string ResourceIdKey = "resource-id";

    /// <summary>Key of an optional parameter: the position of the screen, as a <see cref="Vector3"/>.</summary>
    public const string OptionalParameterPositionKey = "override-transform.position";

    private const string ZephraOnlySaveKey = "zephra-only-save";
    private const string OpenSoundKey = "open-sound";

    private readonly ScreenParts parts;
    private readonly ScreenAssets assets;
    private Action<UILoadable>? loaded;
    private Action<UILoadable>? failed;
    private Action<UILoadable>? closed;
    private int loadNumber;
    private bool hasFailed;
    private bool isDisposed;

    public UILoadable() => (parts, assets) = (new ScreenParts(this), new ScreenAssets(LogError));

    /// <summary>A handler added after the screen has loaded is called at once.</summary>
    public event Action<UILoadable>? Loaded
    {
        add => AddOrCall(ref loaded, value, AssetState == LoadableState.Loaded);
        remove => loaded -= value;
    }

    /// <summary>A handler added after the last load has failed is called at once, although the screen is closed by then.</summary>
    public event Action<UILoadable>? Failed
    {
        add => AddOrCall(ref failed, value, hasFailed);
        remove => failed -= value;
    }

    /// <summary>A handler added after the screen has closed is called at once.</summary>
    public event Action<UILoadable>? Closed
    {
        add => AddOrCall(ref closed, value, AssetState == LoadableState.Destroyed);
        remove => closed -= value;
    }

    public event Action<UILoadable>? Shown;

    public event Action<UILoadable>? Hidden;

    public LoadableState AssetState { get; private set; }

    /// <summary>The UI id. An id in the layout file replaces the one set by the opener.</summary>
    public string Id { get; set; } = "";

    /// <summary>The asset key of the layout file; empty for a screen that is built by code.</summary>
    public string ResourceId { get; set; } = "";

    /// <summary>The layout file as it was loaded, without patches. It is shared, so do not change it.</summary>
    public Dictionary<string, object?>? OriginalData { get; private set; }

    /// <summary>Values that the code opening the screen passes to it.</summary>
    public Dictionary<string, object?>? Parameters { get; set; }

    /// <summary>Whether the screen stays open when the scene changes.</summary>
    public bool DontDestroy { get; set; }

    public bool ZephraOnlySave { get; set; }

    /// <summary>The sound played each time the screen is shown.</summary>
    public SoundStyle? OnOpenSound { get; set; }

    /// <summary>The overlay behind the screen; null if the layout does not define one.</summary>
    public OverlaySettingsUI? OverlaySettings => SceneObject.Get<OverlaySettingsUI>();

    private UILoadable? OuterScreen => Transform.Parent?.SceneObject.GetInParents<UILoadable>(includeInactive: true);

    public override string GetTypeName() => TypeName;

    public bool IsLoaded() => AssetState == LoadableState.Loaded;

    public bool IsFailed() => hasFailed;

    public override void Setup(Dictionary<string, object?> data)
    {
        base.Setup(data);
        ResourceId = data.GetString(ResourceIdKey) ?? "";
    }

    /// <summary>A nested screen loads only after the outer one has set its properties, so that its own file overrides them.</summary>
    public override void Generate()
    {
        if (OuterScreen is { parts: { IsBuilding: true } outer })
            outer.WaitForFinish(this);
        else
            LoadIfNamed();
    }

    internal void LoadIfNamed()
    {
        if (Id.Length > 0 || ResourceId.Length > 0)
            Load();
    }

    public void Load()
    {
        if (AssetState == LoadableState.Loaded)
        {
            LogError("Invalid operation: Attempted to call Load() while already loaded");
            return;
        }

        if (AssetState is not (LoadableState.Idle or LoadableState.Destroyed))
            return;

        Empty();
        hasFailed = false;
        isDisposed = false;
        OriginalData = null;
        if (Id.Length > 0)
            Managers.UIManager.AddToMap(this);
        Run(++loadNumber);
    }

    /// <summary>Removes the screen's content, after which it can be loaded again.</summary>
    public void Unload()
    {
        AssetState = LoadableState.Destroyed;
        OverlaySettings?.DestroyNow();
        Empty();
        ReleaseAssets();
    }

    /// <summary>Closes the screen for good. Its scene object is destroyed at the end of the frame.</summary>
    public virtual void Close()
    {
        if (AssetState is LoadableState.Destroying or LoadableState.Destroyed)
            return;

        loadNumber++;
        Managers.UIManager.RemoveFromMap(this);
        AssetState = LoadableState.Destroying;
        SceneObject.Destroy();
    }

    /// <summary>Releases the screen's files and elements; its scene object may live on.</summary>
    public void Dispose()
    {
        if (isDisposed)
            return;

        isDisposed = true;
        OnDisposed();
    }

    public override void Show(bool withTransition)
    {
        base.Show(withTransition);
        if (OnOpenSound?.GetRandomClip() is { } clip)
            Managers.AudioManager?.PlaySound(clip);
    }

    public override void Hide(bool withTransition)
    {
        base.Hide(withTransition);
        Receivers.Tell(Hidden, receiver => receiver(this));
    }

    /// <summary>Applies a whole layout, patched or not, to the existing elements.</summary>
    public override void Patch(Dictionary<string, object?>? data)
    {
        SetPropertiesFromData(data);
        parts.Patch(data);
    }

    /// <summary>Sets whether this screen and those nested in it stay open when the scene changes.</summary>
    public void SetOptions(bool dontDestroy)
    {
        DontDestroy = dontDestroy;
        foreach (var screen in parts.Screens)
            screen.SetOptions(dontDestroy);
    }

    /// <summary>Copies <see cref="DontDestroy"/> from the outer screen; if there is no parent yet, waits for one.</summary>
    public async void GetPersistenceFromParentLoadable()
    {
        try
        {
            if (Transform.Parent is null)
                await App.Loop.Until(() => Transform.Parent is not null, Lifetime);
            if (OuterScreen is { } outer)
                DontDestroy = outer.DontDestroy;
        }
        catch (OperationCanceledException)
        {
            // The screen was destroyed before it got a parent.
        }
    }

    public UIBase? GetComponentById(string? id) => parts.Find(id);

    /// <summary>Finds a part by its id. A missing part is reported, because then the layout and the screen's code do not match.</summary>
    public T? GetComponentById<T>(string? id)
        where T : UIBase
    {
        var element = TryGetComponentById<T>(id);
        if (element is null)
            LogError("Failed to get component", id);
        return element;
    }

    public T? TryGetComponentById<T>(string? id)
        where T : UIBase => GetComponentById(id) as T;

    /// <summary>Finds a part that the screen cannot work without, by its id or its name. Throws if the layout has no such part.</summary>
    /// <param name="id">The id, as a constant whose name says what the part is.</param>
    /// <param name="constant">Filled in by the compiler, so that the message says which part is missing.</param>
    public T Part<T>(string id, [CallerArgumentExpression(nameof(id))] string constant = "")
        where T : UIBase =>
        TryGetComponentById<T>(id) ?? GetComponentByName<T>(id)
            ?? throw new KeyNotFoundException($"The layout {ResourceId} has no {typeof(T).Name} {constant} ({id}).");

    public UIBase Part(string id, [CallerArgumentExpression(nameof(id))] string constant = "") => Part<UIBase>(id, constant);

    /// <summary>Loads an asset before the screen is built. Call it in <see cref="ZephraBehaviour.OnAwake"/>.</summary>
    /// <param name="assetKey">The key of the asset.</param>
    /// <param name="checkForPatches">Whether the asset is a layout that may have patches for this kind of device.</param>
    public void RegisterDependency<T>(string assetKey, bool checkForPatches = false)
        where T : class
    {
        assets.AddDependency<T>(assetKey);
        if (checkForPatches)
            RegisterPatches(Managers.PatchesManager.GetPlatformPatchesByAssetKey(assetKey));
    }

    public void RegisterDependencies<T>(IEnumerable<string> assetKeys, bool checkForPatches = false)
        where T : class
    {
        foreach (var assetKey in assetKeys)
            RegisterDependency<T>(assetKey, checkForPatches);
    }

    public void RegisterPatch(string assetKey) => assets.AddPatch(assetKey);

    public void RegisterPatches(IEnumerable<string>? assetKeys)
    {
        foreach (var assetKey in assetKeys ?? [])
            RegisterPatch(assetKey);
    }

    public void AddComponentToIdMap(string? id, UIBase ui) => parts.Add(id, ui);

    /// <summary>Registers the elements below a parent, so that the root element finds them by name and, if it is a screen, by id.</summary>
    public static void AddComponentsToMap(UIBase rootUI, Transform parent)
    {
        for (var i = 0; i < parent.ChildCount; i++)
        {
            var child = parent.Children[i];
            if (child.SceneObject.Get<UIBase>() is not { } ui)
                continue;

            rootUI.AddComponentToMap(child.Name, ui);
            (rootUI as UILoadable)?.AddComponentToIdMap(ui.InstanceId, ui);
            AddComponentsToMap(rootUI, child);
        }
    }

    /// <summary>Called when all elements exist and have their properties. Override it to look up parts and connect them.</summary>
    protected virtual void SetupComponents()
    {
        if (Parameters?.GetValueOrDefault(OptionalParameterPositionKey) is Vector3 position)
            RectTransform.AnchoredPosition = new Vector2(position.X, position.Y);
    }

    protected virtual void OnLoaded()
    {
        Managers.UIManager.AddToMap(this);
        Managers.DeviceStateManager.OnOrientationChanged += OnOrientationChanged;
        AssetState = LoadableState.Loaded;
        try
        {
            SetupComponents();
        }
        catch (Exception e)
        {
            // The screen counts as loaded all the same, with the parts that work.
            Report.Exception(e, $"{ResourceId} [{Id}] could not set up its parts");
        }

        Raise(loaded);
        (loaded, failed) = (null, null);
        EventBus.Instance?.Publish(new SupportEvent(SupportEventType.UI_Loaded, this));
    }

    protected virtual void OnDisposed()
    {
        AssetState = LoadableState.Destroyed;
        Managers.UIManager.RemoveFromMap(this);
        RaiseEnded();
        Raise(closed);
        loaded = null;
        failed = null;
        closed = null;
        ReleaseAssets();
        parts.Dispose();
    }

    protected virtual void OnOrientationChanged(ScreenOrientation orientation)
    {
        if (AssetState == LoadableState.Loaded)
            _ = Managers.PatchesManager.ApplyPatch(this);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (AssetState == LoadableState.Idle && OuterScreen?.parts.IsWaiting(this) != true && !string.IsNullOrWhiteSpace(ResourceId))
            Load();
    }

    protected override void OnShown(UIBase source) => Receivers.Tell(Shown, receiver => receiver(this));

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        base.OnSetPropertiesFromData(data);
        Id = data.GetString(IdKey, Id) ?? "";
        if (string.IsNullOrWhiteSpace(ResourceId))
            ResourceId = data.GetString(ResourceIdKey) ?? "";
        if (SceneObject.Name.Length == 0)
            SceneObject.Name = data.GetString(NameKey) ?? "";
        ZephraOnlySave = data.BoolOr(ZephraOnlySaveKey, false);
        if (data.GetValueOrDefault(OverlaySettingsUI.KEY) is Dictionary<string, object?> overlay)
            this.GetOrAdd<OverlaySettingsUI>().SetPropertiesFromData(overlay);
        if (data.ContainsKey(OpenSoundKey))
            OnOpenSound = Managers.StyleManager.GetStyle(data.GetString(OpenSoundKey), this) as SoundStyle;
    }

    protected override void OnToData(Dictionary<string, object?> data)
    {
        data.Remove(InstanceIdKey);
        data.AddIfValid(InstanceIdKey, InstanceId);
        data.AddIfValid(IdKey, Id);
        data.AddIfValid(ResourceIdKey, ResourceId);
        data.AddIfValid(ZephraOnlySaveKey, ZephraOnlySave, ifNot: false);
        OverlaySettings?.ToData(data);
        data.AddIfValid(OpenSoundKey, OnOpenSound?.Id);
        base.OnToData(data);
    }

    /// <summary>Runs even for a screen that was never active.</summary>
    protected override void Release()
    {
        Dispose();
        base.Release();
    }

    protected void LogError(string error, string? context = null) =>
        Report.Error("Loadable Error: " + error, $" {ResourceId} [{Id}] | {context}");

    /// <summary>Loads the layout file and builds the screen from it. Stops if the screen is loaded again or closed meanwhile.</summary>
    private async void Run(int number)
    {
        try
        {
            if (ResourceId.Length > 0 && (!await LoadLayout() || number != loadNumber))
                return;

            await assets.WhenDependenciesAreDone();
            if (number != loadNumber)
                return;

            if (assets.Dependencies.Status == AssetLoaderStatus.Failed)
            {
                LogError("Failed to load dependencies", assets.Dependencies.ErrorMessage);
                OnAssetFailed();
                return;
            }

            parts.Build(OriginalData);
            if (!Managers.Initialized)
            {
                Report.Error("[UILoadable] Managers have not been initialized yet.");
                return;
            }

            await Managers.PatchesManager.ApplyPatch(this);
            if (number != loadNumber)
                return;

            parts.Finish();
            OnLoaded();
        }
        catch (Exception e)
        {
            Report.Exception(e, $"{ResourceId} [{Id}] could not be built");
            if (number == loadNumber && AssetState != LoadableState.Loaded)
                OnAssetFailed();
        }
    }

    private async Task<bool> LoadLayout()
    {
        AssetState = LoadableState.Loading;
        if (await assets.LoadLayout(ResourceId) is not { } loader || AssetState != LoadableState.Loading)
            return false;

        if (loader.Status == AssetLoaderStatus.Failed)
        {
            LogError("Failed to load main asset", loader.ErrorMessage);
            OnAssetFailed();
            return false;
        }

        OriginalData = loader.Result.AsJson();
        if (OriginalData is null)
            LogError("The layout is damaged");
        Id = OriginalData.GetString(IdKey, Id) ?? "";
        RegisterPatches(Managers.PatchesManager.GetPlatformPatches(this));
        await assets.WhenPatchesAreDone();
        return true;
    }

    private void OnAssetFailed()
    {
        hasFailed = true;
        AssetState = LoadableState.Failed;
        Raise(failed);
        (loaded, failed) = (null, null);
        Close();
    }

    /// <summary>Detaches the children at once. They are destroyed later, because one of them may be the caller.</summary>
    private void Empty()
    {
        foreach (var child in Transform.Children.ToArray())
        {
            child.SetParent(null, keepWorldPlacement: false);
            child.SceneObject.Destroy();
        }

        parts.Clear();
    }

    private void ReleaseAssets()
    {
        loadNumber++;
        Managers.DeviceStateManager.OnOrientationChanged -= OnOrientationChanged;
        assets.Release();
    }

    private void Raise(Action<UILoadable>? receivers) => Receivers.Tell(receivers, receiver => receiver(this));

    private void AddOrCall(ref Action<UILoadable>? receivers, Action<UILoadable>? receiver, bool hasHappened)
    {
        if (hasHappened)
            receiver?.Invoke(this);
        else
            receivers += receiver;
    }
}
