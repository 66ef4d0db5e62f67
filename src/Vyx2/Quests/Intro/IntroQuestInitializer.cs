using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Rewards;

namespace Vyx2.Quests;

/// <summary>Decides when a scene begins whether the tour is on, and shows what belongs to it there.</summary>
public sealed class IntroQuestInitializer : Component
{
    /// <summary>Who has come so far by himself needs no tour.</summary>
    private const int LevelRequirement = 5;

    public SceneObject? IntroQuestTemplate { get; set; }

    protected override void OnStarted()
    {
        if (IntroQuestTemplate is null)
            Report.Error("The introduction could not begin: its data did not load");
        else if (UnaskedPopups.AreWanted && DataModels.Get<UserSession>().IsLoggedIn())
            Setup(IntroQuestTemplate).Detach("The tour has not begun");
    }

    private async Task Setup(SceneObject template)
    {
        // The component may have gone with its scene before the last answer comes.
        var lifetime = Lifetime;
        var isOn = (await IntroQuest.CanAcceptOnline(lifetime, IntroQuestId.intro_quest_2022) && DataModels.Get<Experience>().ExperienceData?.Level < LevelRequirement)
            || await IntroQuest.CurrentlyDoing(lifetime, IntroQuestId.intro_quest_2022);
        if (isOn)
            await QuestsHelper.LoadIntroQuestFlowMachine();
        lifetime.ThrowIfCancellationRequested();
        template.SetActive(isOn);
    }
}
