using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Explains one goal.</summary>
public sealed class DailyQuestsTutorialPopup : UILoadable
{
    private const string RelationKey = "RELATION_KEY";

    public static Dictionary<string, object?> CreateParametersObject(DailyQuestRelation relation) => new() { [RelationKey] = relation };

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "daily_task_info_popup";
        Failed += _ =>
        {
            Report.Error("DailyQuestsPopup.UiFailed to load");
            Close();
        };
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<ButtonUI>("aae3a355-a038-4a8c-8361-a7db0db7c633")?.Clicked += Close;
        var relation = (DailyQuestRelation)Parameters![RelationKey]!;
        var picture = GetComponentById<DynamicImageUI>("fb9f9627-f467-4d99-94f5-f03ef244e61f");
        picture?.Visible = relation.TutorialImageName.Length > 0;
        if (relation.TutorialImageName.Length > 0)
            picture?.Load(relation.TutorialImageName);
        GetComponentById<TextUI>("736eb554-7a97-4c12-aeab-0298ea32bb97")?.SetLocalizeKey(relation.TutorialHeadlineLocalizationKey);
        GetComponentById<TextUI>("14baa12e-be13-4eaa-9d8a-3dd08220c9a6")?.SetLocalizeKey(relation.TutorialBodyLocalizationKey);
    }
}
