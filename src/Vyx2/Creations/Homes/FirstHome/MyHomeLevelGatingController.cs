using Vyx2.Account;
using Zephra.Rewards;

namespace Vyx2.Creations;

/// <summary>Checks whether the player has reached the level for a home, and opens his home or somebody else's.</summary>
public static class MyHomeLevelGatingController
{
    public static int FirstHomeLevel => ConfigProvider.Instance.LevelGates.MyHome;

    public static bool HasReachedFirstHomeLevel() => DataModels.Get<Experience>().ExperienceData?.Level >= FirstHomeLevel;

    public static bool MyProfileCanSelectFirstHome() => MyProfile.Instance.Attributes is { HasMyHome: false } && HasReachedFirstHomeLevel();

    /// <summary>Opens a player's home. If it is the player's own and he has none yet, he can choose one.</summary>
    public static async Task ClickedMyHomeButton(string? profileId)
    {
        if (profileId == Current.Profile?.Id && MyProfileCanSelectFirstHome())
            await GoToFirstHomeSelection();
        else if (profileId is not null)
            GoToDefaultMyHome.Execute(profileId);
    }

    public static async Task GoToFirstHomeSelection()
    {
        if (!await UnsavedWork.MayLeave())
            return;

        using var selection = new FirstHomeSelectionSequence();
        await selection.Run();
    }
}
