using Vyx2.Account;
using Vyx2.Rooms;
using Zephra.Rewards;

namespace Vyx2.Quests;

/// <summary>Decides at the start of a scene whether the guided tour is active, and shows its objects in the scene.</summary>
public sealed class IntroQuestInitializer : Component
{
    /// <summary>The tour is not offered to players who have reached this level without it.</summary>
    private const int LevelRequirement = 5;

    public SceneObject? IntroQuestTemplate { get; set; }

    protected override void OnStarted()
    {
        if (IntroQuestTemplate is null)
            Report.Error("The introduction could not begin: its data did not load");
        else if (UnaskedPopups.AreWanted && Current.IsSignedIn)
            Setup(IntroQuestTemplate).Detach("The tour has not begun");
    }

    private async Task Setup(SceneObject template)
    {
        // Stored now, because the component may be destroyed with its scene before the last answer arrives.
        var lifetime = Lifetime;
        var isOn = (await IntroQuest.CanAcceptOnline(lifetime, IntroQuestId.intro_quest_2022) && DataModels.Get<Experience>().ExperienceData?.Level < LevelRequirement)
            || await IntroQuest.CurrentlyDoing(lifetime, IntroQuestId.intro_quest_2022);
        if (isOn)
            await QuestsHelper.LoadIntroQuestFlowMachine();
        lifetime.ThrowIfCancellationRequested();
        template.SetActive(isOn);
    }
}
