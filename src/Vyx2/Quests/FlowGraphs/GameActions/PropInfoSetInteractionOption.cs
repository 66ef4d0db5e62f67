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

    protected override void Run() => propInfo.Value!.DefaultInteractionOption = option.Value;
}
