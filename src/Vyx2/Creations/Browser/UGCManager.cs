using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Opens the editor for a new creation, for one from the store, or for unsaved work.</summary>
public sealed class UGCManager
{
    private const string HubScene = "Divuv";

    private static readonly Dictionary<string, string> EditorSceneNames =
        CreationKinds.All.Where(kind => kind.Studio?.EditorScene is not null).ToDictionary(kind => kind.Type, kind => kind.Studio!.EditorScene!);

    private static readonly StaticState<UGCManager> Current = new(() => new UGCManager());

    /// <summary>The stay of the player who was last offered his unsaved work. Otherwise work that fails to open would be offered forever.</summary>
    private CancellationToken offeredIn;

    private SceneContextData? awaitedScene;
    private Func<UGCSceneContext, Task>? fillScene;

    private UGCManager() => Managers.SceneManager.SceneLoaded += OnSceneLoaded;

    public static UGCManager Instance => Current.Value;

    public static bool IsUGCEditable(string? ugcType) => CreationKinds.Find(ugcType)?.Studio is not null;

    /// <summary>Opens a creation from the store, with the player's unsaved changes to it. Of a look, only title and privacy can be changed.</summary>
    public void OpenEditor(PGCDownloadingInfoBase ugcInfo)
    {
        if (EditorSceneNames.ContainsKey(ugcInfo.Type ?? ""))
            OpenUnlessKept(ugcInfo.Type!, ugcInfo.Id, context => LoadWhithUgcInfoWhenSceneLoaded(context, ugcInfo)).Detach("A creation could not be edited");
        else if (ugcInfo.Type == UGCTypeStrings.Looks)
            OpenUpdateLooksPopup(ugcInfo);
        else
            ReportUnsupported(nameof(OpenEditor), ugcInfo.Type);
    }

    /// <summary>Opens unsaved work that was kept on this machine. Returns false for a kind of creation that has no editor scene.</summary>
    public bool OpenEditor(string ugcType, byte[] ugcData)
    {
        if (!EditorSceneNames.TryGetValue(ugcType, out var scene) || !App.Scenes.Has(scene))
        {
            ReportUnsupported(nameof(OpenEditor), ugcType);
            return false;
        }

        ChangeToScene(scene, context => LoadWhithUgcDataWhenSceneLoaded(context, ugcData));
        return true;
    }

    /// <param name="type">The kind of creation, in upper or lower case.</param>
    /// <exception cref="OperationCanceledException">The player stays where he is.</exception>
    public Task CreateNew(string type)
    {
        if (EditorSceneNames.Keys.FirstOrDefault(known => known.Equals(type, StringComparison.OrdinalIgnoreCase)) is { } editable)
            return OpenUnlessKept(editable, id: null, CreateNewUGC);

        if (type.Equals(UGCTypeStrings.Looks, StringComparison.OrdinalIgnoreCase))
            FeatureManager.Instance.OpenFeature(FeatureType.Wardrobe, WardrobeModel.Mode.Dressingroom);
        else
            ReportUnsupported(nameof(CreateNew), type);
        return Task.CompletedTask;
    }

    public void OpenUpdateLooksPopup(PGCDownloadingInfoBase ugcInfo) => new UpdateLookSequence(ugcInfo).Run(CancellationToken.None).Detach("A look could not be changed");

    /// <summary>Opens work that was not saved when the program or the player's session ended. Returns false if there is none.</summary>
    public bool TryResumeUnsavedWork()
    {
        var session = DataModels.Get<UserSession>();
        if (!session.HasProfile() || offeredIn == session.CancellationToken)
            return false;

        offeredIn = session.CancellationToken;
        foreach (var type in EditorSceneNames.Keys)
        {
            if (FindKept(type) is { } kept && OpenEditor(type, kept))
                return true;
        }

        if (FindKept(UGCTypeStrings.Looks) is not null)
        {
            UnsavedLook.Resume().Detach("A look did not go on");
            return true;
        }

        if (FindKept(UGCTypeStrings.MyHome) is not { } home || MyProfile.Instance.Attributes is not { HasMyHome: true })
            return false;

        UnsavedHome.Resume(home).Detach("The furnishing of a home did not go on");
        return true;
    }

    /// <summary>Returns the player's unsaved work of a kind; null if there is none.</summary>
    internal static byte[]? FindKept(string type) =>
        DataModels.Get<UserSession>().Id is { } id ? Managers.LocalStorageManager.LoadByProfile(id, type) : null;

    /// <summary>Keeps unsaved work of a kind in place of what was kept before; null for nothing.</summary>
    internal static void Keep(string type, byte[]? work)
    {
        if (work is null)
            DeleteKept(type);
        else
            Managers.LocalStorageManager.SaveForProfile(work, type, DataModels.Get<UserSession>().Id);
    }

    /// <summary>Forgets the player's unsaved work of a kind.</summary>
    internal static void DeleteKept(string type)
    {
        if (DataModels.Get<UserSession>().Profile is { } profile)
            Managers.LocalStorageManager.DeleteByProfile(profile.Id, type);
    }

    private static Task CreateNewUGC(UGCSceneContext context)
    {
        try
        {
            context.Editor!.CreateNew();
        }
        catch (Exception e)
        {
            Report.Exception(e, "Failed create a new ugc");
            LoadingFailureFallback();
        }

        return Task.CompletedTask;
    }

    private static async Task LoadWhithUgcInfoWhenSceneLoaded(UGCSceneContext context, PGCDownloadingInfoBase ugcInfo)
    {
        try
        {
            // The player may have saved it since he was shown the record, even on his way here.
            if (await context.Viewer!.Load(ugcInfo.Id!, context.Lifetime) is null)
                throw new ServiceException("The store does not give it.");
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, $"Failed to load ugc of type {ugcInfo.Type}");
            LoadingFailureFallback();
        }
    }

    private static async Task LoadWhithUgcDataWhenSceneLoaded(UGCSceneContext context, byte[] ugcData)
    {
        try
        {
            await context.Viewer!.LoadLocal(ugcData, context.Lifetime);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "Failed to load ugc");
            UnsavedWorkDelayed.Tell(context.Viewer!);
            LoadingFailureFallback();
        }
    }

    /// <summary>Brings the player back to a room. Unsaved work stays on the machine for the next start.</summary>
    private static void LoadingFailureFallback() => Managers.SceneManager.ChangeTo(new SceneContextData(HubScene));

    private static void ReportUnsupported(string operation, string? type) =>
        Report.Error($"UGCManager.{operation}::UgcType not supported: {type}");

    /// <summary>
    /// Opens an editor. Other unsaved work of the same kind would be overwritten, so the player first says what becomes of it.
    /// </summary>
    /// <param name="id">The creation that is wanted; null for a new one.</param>
    /// <exception cref="OperationCanceledException">The player stays where he is.</exception>
    private async Task OpenUnlessKept(string type, string? id, Func<UGCSceneContext, Task> fill)
    {
        // Whether he goes on with what is open and unchanged is asked below.
        if (!await UnsavedWork.MayLeave(except: UGCEditor.FindReopened(type)))
            throw new OperationCanceledException();

        if (await FindWhatGoesOn(type, id) is not { } kept || !OpenEditor(type, kept))
            ChangeToScene(EditorSceneNames[type], fill);
    }

    /// <summary>Returns the kept work that opens in place of what is wanted; null if there is none, or none any more.</summary>
    private static async Task<byte[]?> FindWhatGoesOn(string type, string? id)
    {
        if (UGCEditor.FindRemains(type) is not { } kept)
            return null;

        if (UGCViewer.TryReadKept(kept, out var keptId) && ((keptId is not null && keptId == id) || await UnsavedWorkQuestion.GoesOn(type)))
            return kept;

        UGCEditor.ThrowAway(type);
        return null;
    }

    private void ChangeToScene(string sceneName, Func<UGCSceneContext, Task> sceneLoadedCallback)
    {
        (awaitedScene, fillScene) = (new SceneContextData(sceneName), sceneLoadedCallback);
        ChatRoomManager.Instance.BeginRequest();
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.SHOW_SPLASH_SCREEN));
        Managers.SceneManager.ChangeTo(awaitedScene);
    }

    /// <summary>Fills the editor if its scene has loaded. If another scene came instead, the request is dropped.</summary>
    private void OnSceneLoaded(SceneContextData scene)
    {
        var (awaited, fill) = (awaitedScene, fillScene);
        (awaitedScene, fillScene) = (null, null);
        if (scene == awaited)
            fill!((UGCSceneContext)scene.RelatedContext!).Detach("An editor could not be filled");
    }
}
