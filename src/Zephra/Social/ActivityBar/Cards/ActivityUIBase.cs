using Zephra.UI;

namespace Zephra.Social;

/// <summary>A bubble or card for one activity. It keeps showing this activity even if a newer one arrives from the same player.</summary>
public abstract class ActivityUIBase(string layout) : UILoadable
{
    public const string ParameterModel = "model";
    public const string ParameterIcon = "icon";
    public const string ParameterImages = "imageDict";

    private const string ParameterPayload = "payload";

    protected ActivityBarItemModel? Model { get; private set; }

    protected IActivityPayload? Payload { get; private set; }

    protected string? IconStyle { get; private set; }

    /// <summary>The card's pictures by the activity's subtype.</summary>
    protected Dictionary<string, IDynamicImageAssetProvider>? AssetDict { get; private set; }

    internal static UILoadable Open(Type type, UIConfig.FixedLayers layer, Transform parent, ActivityBarItemModel model, string lookKey, object? look)
    {
        var parameters = new Dictionary<string, object?> { [ParameterModel] = model, [ParameterPayload] = model.Payload, [lookKey] = look };
        var opened = Managers.UIManager.OpenByType(type, layer.ToString(), dontDestroy: true, parameters, fadeInOnShow: false);
        opened.Transform.SetParent(parent, keepWorldPlacement: false);
        return opened;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = layout;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        Model = Parameters?.GetValueOrDefault(ParameterModel) as ActivityBarItemModel;
        Payload = Parameters?.GetValueOrDefault(ParameterPayload) as IActivityPayload;
        AssetDict = Parameters?.GetValueOrDefault(ParameterImages) as Dictionary<string, IDynamicImageAssetProvider>;
        IconStyle = Parameters?.GetValueOrDefault(ParameterIcon) as string;
    }

    /// <summary>Leaves the activity on the bar, although its card was seen, because the player could not answer it yet.</summary>
    protected internal virtual void StayOnTheBar()
    {
        if (Model is { HasNews: false })
            Model.Payload = Payload;
    }

    /// <summary>Makes a button publish an event, if one is given, and then close this element.</summary>
    protected ButtonUI? CloseWith(string buttonId, Func<EventBase>? request = null)
    {
        var button = GetComponentById<ButtonUI>(buttonId);
        button?.Clicked += () =>
        {
            if (request is not null)
                EventBus.Instance.Publish(request());
            Close();
        };
        return button;
    }
}
