using System.Runtime.CompilerServices;
using Engine;
using Engine.Input;
using Engine.Testing;
using Vyx2.Hud;
using Vyx2.Quests;
using Zephra.Core;
using Zephra.UI;

namespace Plays;

public sealed partial class Player
{
    /// <summary>Seconds without anything new after which nothing more will come.</summary>
    private const double Silence = 7;

    /// <summary>The name of what has come although he has not asked for it.</summary>
    public string? Notice => Ask(FindNotice)?.Name;

    /// <summary>Closes whatever comes until nothing more does, and says what it was.</summary>
    /// <param name="picture">The beginning of the names of the pictures.</param>
    public IReadOnlyList<string> DismissesNotices(string picture)
    {
        const double Look = 0.2;
        var seen = new List<(string Name, int Number)>();
        // What still loads takes long on a busy machine.
        for (var silence = 0.0; silence < Silence; silence += Ask(() => Witness.IsLoading) ? Look / 4 : Look)
        {
            // A popup has no name before its layout has come.
            if (Waits(Look).Ask(FindNotice) is not { Name: not "" } notice)
                continue;

            silence = 0;
            if (!seen.Contains(notice))
            {
                seen.Add(notice);
                Waits(0.5).Picture($"{picture}-{seen.Count}");
            }

            Presses(Key.Escape);
        }

        return seen.ConvertAll(notice => notice.Name);
    }

    private static (string Name, int Number)? FindNotice()
    {
        var banner = App.Scenes.Find<HostNotificationView>() is { Container.SceneObject.ActiveSelf: true } view ? view.SceneObject : null;
        return (banner ?? Notices.Screens.FirstOrDefault(screen => screen.Get<Overlay>() is null)) is { } notice ? (notice.Name, RuntimeHelpers.GetHashCode(notice)) : null;
    }
}
