using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>Chooses what a click on a thing of the room does from now on.</summary>
public sealed class PropInfoSetInteractionOption : ActionUnit
{
    private readonly ValueInput<PropInfo?> propInfo;
    private readonly ValueInput<int> option;

    public PropInfoSetInteractionOption()
        : base("inputTrigger", "OutputTrigger")
    {
        propInfo = AddValueInput<PropInfo?>("PropInfo");
        option = AddValueInput("Option", 0);
        AddValueOutput("out", () => propInfo.Value);
    }

    /// <summary>A room that is loaded reads its own prop, which was made of this one.</summary>
    protected override void Run()
    {
        var info = propInfo.Value!;
        info.DefaultInteractionOption = option.Value;
        info.Get<RoomProp>()?.DefaultInteractionOption = option.Value;
    }
}
