using Vyx2.Account;
using Zephra.Rewards;

namespace Vyx2.Creations;

/// <summary>Says when a player gets a home, and takes him to it or to somebody else's.</summary>
public static class MyHomeLevelGatingController
{
    public static int FirstHomeLevel => ConfigProvider.Instance.LevelGates.MyHome;

    public static bool HasReachedFirstHomeLevel() => DataModels.Get<Experience>().ExperienceData?.Level >= FirstHomeLevel;

    public static bool MyProfileCanSelectFirstHome() => MyProfile.Instance.Attributes is { HasMyHome: false } && HasReachedFirstHomeLevel();

    /// <summary>Goes to a player's home, or lets the player choose his own first one.</summary>
    public static async Task ClickedMyHomeButton(string? profileId)
    {
        if (profileId == Current.Profile?.Id && MyProfileCanSelectFirstHome())
            await GoToFirstHomeSelection();
        else if (profileId is not null)
            GoToDefaultMyHome.Execute(profileId);
    }

    public static async Task GoToFirstHomeSelection()
    {
        using var selection = new FirstHomeSelectionSequence();
        await selection.Run();
    }
}
