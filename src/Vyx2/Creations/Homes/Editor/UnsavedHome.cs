using Vyx2.Account;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Opens furnishing that the player had not saved when the program or his session ended.</summary>
public static class UnsavedHome
{
    /// <summary>Enters the home and continues the work. If the home cannot be entered, the work stays on this machine for the next start.</summary>
    public static async Task Resume(byte[] unsavedWork)
    {
        var joiner = new RoomJoiner();
        if (!await Enter(joiner) || MyHomeModeController.Instance is not { } modes || CurrentMyHomeEditor.Value is not { } editor)
        {
            joiner.Join();
            return;
        }

        await GoOn(modes, editor, unsavedWork);
    }

    /// <summary>Continues the work for a player who is already in his home. Until all of it stands there, a spinner keeps his clicks away.</summary>
    public static async Task GoOn(MyHomeModeController modes, MyHomeEditor editor, byte[] unsavedWork)
    {
        modes.SwitchMode(MyHomeModeController.ModeType.edit);
        var opening = Managers.ViewManager.OpenSpinner(nameof(UIConfig.FixedLayers.Front), editor.Lifetime);
        try
        {
            await editor.Resume(unsavedWork, editor.Lifetime);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "Unsaved furnishing could not be shown");
            UnsavedWorkDelayed.Tell(RoomViewer.Instance!);
            await new RoomJoiner().Return();
            return;
        }
        finally
        {
            (await opening).OrNull()?.Close();
        }

        await MayReplaceHome(editor.Home);
    }

    /// <summary>
    /// Asks a player whose home has been saved on another machine since whether his furnishing replaces that. If he throws it away, he enters the home as it is.
    /// </summary>
    public static async Task<bool> MayReplaceHome(MyHomeViewer home)
    {
        if (!await home.LacksForeignChanges(home.Lifetime))
            return true;

        if (await UnsavedWorkQuestion.ReplacesHome())
        {
            home.ReplaceForeignChanges();
            return true;
        }

        UGCEditor.ThrowAway(UGCTypeStrings.MyHome);
        await new RoomJoiner().Return();
        return false;
    }

    private static async Task<bool> Enter(RoomJoiner joiner)
    {
        try
        {
            return await joiner.JoinMyHome(MyProfile.Instance.Attributes!.DefaultMyHome!);
        }
        catch (ServiceException e)
        {
            Log.Warning($"A home was not entered: {e.Message}");
            return false;
        }
    }
}
