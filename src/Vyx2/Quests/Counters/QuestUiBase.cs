using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Base class for parts of a screen that show the progress of a quest. Nothing is shown until the screen has loaded.</summary>
public abstract class QuestUiBase : ZephraBehaviour
{
    private bool initiated;
    private bool loaded;

    protected Quest Quest { get; private set; } = null!;

    /// <summary>Sets the quest to show.</summary>
    public void SetData(Quest quest)
    {
        Quest = quest;
        if (loaded)
            ShowQuest();
        if (initiated)
            return;

        initiated = true;
        var screen = SceneObject.GetInParents<UILoadable>(includeInactive: true) ?? throw new InvalidOperationException($"{Name} is on no screen.");
        screen.Failed += _ => Report.Error("The display of a quest could not be loaded");
        screen.Loaded += _ =>
        {
            loaded = true;
            if (this.IsAlive())
                ShowQuest();
        };
    }

    protected abstract void ShowQuest();

    protected override void OnStart()
    {
        base.OnStart();
        UIUtility.SynchronizeDontDestroyWithParent(SceneObject);
    }

    /// <summary>Creates the first of these templates that exists below a parent. Returns null if none exists.</summary>
    protected static SceneObject? CreateFirst(Transform parent, params IEnumerable<string> keys) =>
        keys.FirstOrDefault(VYXTemplatesBase.ContainsKey) is { } key && VYXTemplatesBase.TryCreate(key, parent, out var created) ? created : null;

    protected UIBase? FindElement(string? id) => !string.IsNullOrEmpty(id) && this.TryGetUIById<UIBase>(id, out var element) ? element : null;
}
