using Vyx2.Rooms;

namespace Vyx2.Quests;

/// <summary>Sets which interaction a click on a prop starts from now on.</summary>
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

    /// <summary>Changes the scene's description of the prop and also the prop itself, which was created from it when the room loaded.</summary>
    protected override void Run()
    {
        var info = propInfo.Value!;
        info.DefaultInteractionOption = option.Value;
        info.Get<RoomProp>()?.DefaultInteractionOption = option.Value;
    }
}
