using Vyx2.Account;
using Zephra.Creations;
using Zephra.Net;

namespace Vyx2.Creations;

/// <summary>Shows and stores a player's status, a creation of one text.</summary>
public sealed class WAYDViewer : UGCViewer
{
    /// <summary>Hearts and comments belong to the words that were posted.</summary>
    protected override bool IsFinal => true;

    public override string GetUgcType() => UGCTypeStrings.WAYD;

    /// <summary>Begins a new status with the text that is shown.</summary>
    public void CreateNew() => model = new UGCModel { Elements = [FindOrCreateTextElement().GetModel()!] };

    public WAYDTextElement FindOrCreateTextElement() => elements.OfType<WAYDTextElement>().FirstOrDefault() ?? CreateTextElement();

    /// <summary>Saves exactly this text. The field's own does not reach the document when it is set without the player typing.</summary>
    public Task<UgcItem> SaveAsNew(string text, CancellationToken token)
    {
        CreateNew();
        FindOrCreateTextElement().GetTextModel()!.Text = text;
        return SaveAsNew(token);
    }

    /// <summary>Also makes it the one that the player's profile shows.</summary>
    public override async Task<UgcItem> SaveAsNew(CancellationToken token)
    {
        var item = await base.SaveAsNew(token);
        MyProfile.Instance.Attributes!.SetWAYD(item.Id);
        return await MyProfile.Instance.SaveAttributesAdditionalData(token) is null ? throw new ServiceException("The profile did not take the new status.") : item;
    }

    /// <summary>Leaves the player without a status.</summary>
    public static async Task Remove(string id, CancellationToken token)
    {
        var attributes = MyProfile.Instance.Attributes!;
        attributes.SetWAYD(null);
        if (await MyProfile.Instance.SaveAttributesAdditionalData(token) is null)
        {
            attributes.SetWAYD(id);
            throw new ServiceException("The profile keeps its status.");
        }

        if (!await Services.Require<UgcService>().DeleteUgcAsync(attributes.ProfileId!, id, token))
            Log.Warning("A status that no profile shows any more was not deleted.");
    }

    /// <summary>Quests look for the viewer of the scene, which a status is not.</summary>
    protected override void OnAwake()
    {
    }

    /// <summary>Only the text beside the document has been through the filter, whatever the document says of its place.</summary>
    protected override void UpdateModelTexts(UGCModel model, string?[] texts) => model.Elements = [new WAYDTextElementModel { Text = texts.FirstOrDefault() }];

    protected override async Task PopulateFromModel(CancellationToken token)
    {
        if (model!.Elements?.FindLast(element => element.Type == UGCElementType.WAYDText) is { } text)
            await FindOrCreateTextElement().SetModel(text);
    }

    private WAYDTextElement CreateTextElement()
    {
        var element = this.GetOrAdd<WAYDTextElement>();
        element.Setup();
        elements.Add(element);
        return element;
    }
}
