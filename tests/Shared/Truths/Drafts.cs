using Engine.Text;
using Vyx2.Creations;
using Zephra.Account;
using Zephra.Core;

namespace Engine.Testing;

/// <summary>Sees whether the unsaved work that waits on this machine is shown again before it is thrown away.</summary>
internal sealed class Drafts
{
    private const double BetweenLooks = 0.25;

    /// <summary>Texts that tell a player of his work without showing it.</summary>
    private static readonly string[] Tidings = ["VYX2_UGC_UNSAVED_DELAYED", "VYX2_UGC_UNSAVED_DAMAGED", "VYX2_UGC_UNFINISHED_TEXT"];

    /// <summary>The kinds of which something was kept when the player signed in, and that he has not seen since.</summary>
    private static List<string> waiting = [];

    /// <summary>The kinds of which something has opened again. Who leaves it behind after he has changed it finds it as it was.</summary>
    private static HashSet<string> reopened = [];

    /// <summary>The kinds of which the player was asked whether to keep his work for later, or whether to leave what he has changed.</summary>
    private static HashSet<string> laidAside = [];

    private string? owner;
    private double next;

    /// <returns>The kind of a work that has gone unseen, or none.</returns>
    public string? FindLost()
    {
        if (!Managers.Initialized || DataModels.Get<UserSession>().Profile?.Id is not { } id)
            return null;

        // A hasty player answers between two looks.
        if (waiting.Count > 0)
            waiting = Tidings.Any(Reads) ? [] : [.. waiting.Except(Shown)];
        reopened.UnionWith(Editors.Where(viewer => viewer.IsAsReopened).Select(viewer => viewer.GetUgcType()));
        if (Shown.Any() && Reads("VYX2_UGC_UNSAVED_KEEP_HEADER"))
            laidAside.UnionWith(Shown);
        if (Shown.Any(reopened.Contains) && Reads("VYX2_UGC_EXITWITHOUTSAVING_HEADER"))
            laidAside.UnionWith(Shown.Where(reopened.Contains));
        if (App.Clock.Time < next)
            return null;

        next = App.Clock.Time + BetweenLooks;
        if (owner != id)
            (owner, waiting, reopened, laidAside) = (id, Kinds.FindAll(kind => IsKept(id, kind)), [], []);

        var lost = waiting.Find(kind => !IsKept(id, kind));
        waiting.Remove(lost!);
        return lost;
    }

    public static bool IsUnseen(string kind) => waiting.Contains(kind);

    public static bool IsLaidAside(string kind) => laidAside.Contains(kind);

    /// <summary>The kinds of which something is kept.</summary>
    public static IEnumerable<string> Find(string profileId) => Kinds.Where(kind => IsKept(profileId, kind));

    private static List<string> Kinds => field ??= [.. CreationKinds.All.Select(kind => kind.Type)];

    private static IEnumerable<string> Shown => Editors.Select(viewer => viewer.GetUgcType());

    private static IEnumerable<UGCViewer> Editors => App.Scenes.FindAll<UGCViewer>().Where(viewer => viewer is { IsEdited: true, IsDirty: true });

    private static bool Reads(string key)
    {
        var words = Managers.LocalizationManager.Translate(key);
        return App.Scenes.FindAll<TextGraphic>().Any(label => label.Text == words);
    }

    private static bool IsKept(string profileId, string kind) => File.Exists(Managers.LocalStorageManager.GetPathByProfile(profileId, kind));
}
