using System.Globalization;

namespace Vyx2.Quests;

/// <summary>A task of the player, with its parts. The service keeps the online ones; the others live in the client alone.</summary>
public sealed class Quest
{
    private static readonly Dictionary<string, IntroQuestId> IntroQuestIds = Enum.GetValues<IntroQuestId>().ToDictionary(id => id.ToString());

    public Quest(string id)
    {
        Id = id;
        IntroQuestId = IntroQuestIds.GetValueOrDefault(id);
    }

    public Quest(IntroQuestId id)
        : this(id.ToString())
    {
    }

    /// <summary>A flag of this quest has changed, or a quest above it may have begun or stopped.</summary>
    public event Action? StateUpdated;

    /// <summary>None for all quests but those of the tour.</summary>
    public IntroQuestId IntroQuestId { get; set; }

    public string Id { get; private set; }

    public Quest? Parent { get; set; }

    public bool IsOnline
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Offered to the player.</summary>
    public bool IsAvailable
    {
        get;
        set => Change(ref field, value);
    }

    public bool IsActive
    {
        get;
        set
        {
            Change(ref field, value);
            DispatchStateInHierarchyChanged();
        }
    }

    public bool Completed
    {
        get;
        set => Change(ref field, value);
    }

    public bool Awarded
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Tells nobody when it changes.</summary>
    public int Progress { get; set; }

    public int Target { get; set; }

    public List<Quest> Parts { get; } = [];

    /// <summary>The part that is the objective now.</summary>
    public Quest? CurrentPart { get; set; }

    /// <summary>Has to be finished before this one.</summary>
    public Quest? RequiredQuest { get; set; }

    public bool CanAccept => !IsActive && !Completed && IsAvailable && IsOnline;

    public bool CanComplete => !Completed && !Awarded && IsActive && IsAvailable && IsOnline && Progress == Target;

    public bool CanAcceptIntroQuest => !Completed && (IsAvailable || !IsOnline);

    public bool CanCompleteIntroQuest => !Completed && IsActive && (IsAvailable || !IsOnline);

    public bool IsFullyProgressed => Progress != 0 || IsOnline ? Progress == Target : Completed;

    public bool IsActiveInHierarchy => IsActive && Parent is null or { IsActiveInHierarchy: true };

    public bool HasRequiredInHierarchy =>
        IsActive && RequiredQuest is null or { Completed: true, Awarded: true } && Parent is null or { HasRequiredInHierarchy: true };

    public bool HasFulfilledRequirement => (Completed || Awarded) && AllRequirementsFulfilled;

    public bool AllRequirementsFulfilled => RequiredQuest is null or { HasFulfilledRequirement: true };

    private bool IsIntroQuest => IntroQuestId != IntroQuestId.none;

    public int GetCurrentStepAssumingLinear() => Progress;

    public int GetMaxStepsAssumingLinear() => Target;

    /// <summary>The quest is active afterwards, unless the service refused.</summary>
    public async Task AcceptQuest(CancellationToken token = default)
    {
        if (IsOnline)
        {
            await QuestManager.SetQuestActiveState(this, active: true);
        }
        else
        {
            IsActive = true;
            QuestEventHandler.SendQuillfenQuestEvent(this, QuestState.Active);
        }

        if (!IsActive)
            return;

        FlowEvents.Raise(VYXEvents.QuestAccepted, Id);
        TryPublishIntroQuestEvent(IntroQuestEventType.Accepted);
    }

    /// <summary>Lets the player out, even where the service could not be told.</summary>
    public async Task AbandonQuest(CancellationToken token = default)
    {
        if (IsOnline)
        {
            await QuestManager.SetQuestActiveState(this, active: false);
        }
        else
        {
            if (IsActive && !Completed)
                QuestEventHandler.SendQuillfenQuestEvent(this, QuestState.Inactive);
            IsActive = false;
        }

        IntroQuestUiDb.RemoveUiHelpers();
        FlowEvents.Raise(VYXEvents.QuestAbandoned, Id);
        TryPublishIntroQuestEvent(IntroQuestEventType.Abandoned);
    }

    /// <summary>Says whether the quest is completed afterwards.</summary>
    public async Task<bool> Complete(CancellationToken token = default)
    {
        if (Completed)
            return true;

        IntroQuestUiDb.RemoveUiHelpers();
        var rewards = (0, 0, 0);
        if (IsOnline)
        {
            if (!await QuestManager.SetServerQuestAsCompleted(this))
                return Completed;

            rewards = GetRewardsData();
        }
        else if (IsIntroQuest)
        {
            Completed = true;
            QuestEventHandler.SendQuillfenQuestEvent(this, QuestState.Complete);
        }
        else
        {
            Report.Error("Quest was not online, can't complete!!", Id);
            return Completed;
        }

        FlowEvents.Raise(VYXEvents.QuestCompleted, (Id, rewards));
        TryPublishIntroQuestEvent(IntroQuestEventType.Completed);
        return true;
    }

    public void UnComplete()
    {
        Completed = false;
        IntroQuestUiDb.RemoveUiHelpers();
    }

    /// <summary>Copies the quest with its parts, but neither its progress nor those who listen to it.</summary>
    public Quest Clone(Quest? newParent)
    {
        var clone = new Quest(Id) { IsAvailable = IsAvailable, IsActive = IsActive, Completed = Completed, Awarded = Awarded };
        foreach (var part in Parts)
        {
            var copy = part.Clone(clone);
            clone.Parts.Add(copy);
            if (part == CurrentPart)
                clone.CurrentPart = copy;
        }

        clone.Parent = newParent;
        return clone;
    }

    /// <summary>What completing it brings, as far as that is the same at every level.</summary>
    public (int Xp, int Soft, int Hard) GetRewardsData()
    {
        if (!QuestsDatabase.TryGetEventQuestOnlineDefinition(Id, out var definition))
            return (0, 0, 0);

        _ = int.TryParse(definition.XpReward, NumberStyles.Integer, CultureInfo.InvariantCulture, out var xp);
        return (xp, definition.GetCurrencyReward("soft"), definition.GetCurrencyReward("hard"));
    }

    public void TryPublishIntroQuestEvent(IntroQuestEventType type)
    {
        if (IsIntroQuest)
            EventBus.Instance.Publish(new IntroQuestEvent(IntroQuestId, type));
    }

    /// <summary>Forgets the player. Answers that are still on their way find an empty quest, to which nobody listens.</summary>
    public void Dispose()
    {
        StateUpdated = null;
        Parts.Clear();
        IntroQuestId = IntroQuestId.none;
        Id = "";
        Parent = null;
        CurrentPart = null;
        IsOnline = IsAvailable = IsActive = Completed = false;
    }

    private void Change(ref bool flag, bool value)
    {
        if (flag == value)
            return;

        flag = value;
        Receivers.Tell(StateUpdated, receiver => receiver());
    }

    private void DispatchStateInHierarchyChanged()
    {
        foreach (var part in Parts.ToArray())
        {
            part.DispatchStateInHierarchyChanged();
            Receivers.Tell(part.StateUpdated, receiver => receiver());
        }
    }
}
