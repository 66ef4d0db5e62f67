using Vyx2.Avatars;
using Vyx2.Creations;
using Zephra.Avatars;
using Zephra.UI;

namespace Vyx2.Shops;

public partial class ArtbookShopController
{
    private bool anItemIsBeingAdded;

    /// <summary>For the player's own things, which their cells name as the target of the click.</summary>
    public void OnClickedShopItem()
    {
        if (Managers.GlobalValuesManager.Get<TargetItemRelation, VYXItemRelation>() is { } item)
            OnClickedShopItem(item, forceSelect: false);
    }

    /// <summary>Selects what the page has of a thing that it can have only once, and adds all others. A click while another is answered does nothing.</summary>
    public void OnClickedShopItem(object? model, bool forceSelect) => AnswerClick(model, forceSelect).Detach("A thing was not put on the page");

    /// <summary>Gives the element that is selected now; null where nothing came of the click.</summary>
    public async Task<UGCElement?> AnswerClick(object? model, bool forceSelect)
    {
        if (anItemIsBeingAdded || model is null)
            return null;

        anItemIsBeingAdded = true;
        try
        {
            await ArtBookEditor.WaitForPage(cancellationTokenSource.Token);
            OnItemClicked?.Invoke();
            if (GetUGCElements(model) is [var first, ..] && (forceSelect || !(model as IUsableItem).CanBeAddedMultipleTimes()))
            {
                Select(first);
                return first;
            }

            return await CreateAndAddNewUGCElementFromModel(model, cancellationTokenSource.Token);
        }
        finally
        {
            anItemIsBeingAdded = false;
        }
    }

    /// <summary>Selects what is there already, also where the page does not show it now.</summary>
    public void Select(UGCElement element)
    {
        OnItemClicked?.Invoke();
        ArtBookEditor.SetSelectedElement(element);
        SetSelectedModel(element);
    }

    /// <summary>Null where the page is full, which the player is told, or where the thing could not be made.</summary>
    public async Task<UGCElement?> CreateAndAddNewUGCElementFromModel(object model, CancellationToken token)
    {
        var factory = Factory.GetElementFactory(model);
        if (await factory.CreateModel(model, token) is not { } elementModel || !HasSpaceFor(elementModel))
            return null;

        elementModel.Model = model;
        if (await factory.AddItemToUGCEditor(elementModel, ArtBookEditor, token) is not { } element)
            return null;

        AddElementMapping(element);
        ArtBookEditor.SetSelectedElement(element);
        return element;
    }

    public void AddClone(UGCElement originalElement) => Clone(originalElement).Detach("A thing on the page was not copied");

    /// <summary>Does nothing for an element that comes from no item.</summary>
    public void AddElementMapping(UGCElement element)
    {
        if (element.GetModel()?.Model is { } item)
            uses.Add(item, element);
    }

    public void PropDeleted(UGCElement ugcElement)
    {
        if (ugcElement.GetModel()?.Model is not { } item)
            return;

        (item as IUsableItem)?.Deselect();
        uses.Remove(item, ugcElement);
    }

    /// <param name="itemFromBasket">What the page has used so far.</param>
    /// <param name="boughtItem">The same as the player owns it; null when he has bought nothing.</param>
    public void OnPropBought(VYXItemRelation itemFromBasket, VYXItemRelation? boughtItem)
    {
        if (boughtItem is null)
            return;

        SwapItemRelation(itemFromBasket, boughtItem);
        ArtBookEditor.KeepPurchase();
    }

    public void SwapItemRelation(VYXItemRelation itemFromBasket, VYXItemRelation boughtItem)
    {
        var elements = GetUGCElements(itemFromBasket);
        foreach (var element in elements)
            element.GetModel()!.Model = boughtItem;
        uses.Move(itemFromBasket, boughtItem);

        // The shop may have listed its things anew meanwhile, which lets go of the one that was picked.
        if (selectedUgcElement is null || !elements.Contains(selectedUgcElement))
            return;

        boughtItem.Select();
        jokerPanel?.Refresh();
    }

    private static UGCElementModel CopyOf(UGCElementModel original)
    {
        var copy = (UGCElementModel)original.Clone();
        if (copy is ColorableUGCElementModel colorable)
            colorable.Colors = [.. colorable.Colors ?? []];
        if (copy is AvatarElementModel avatar)
        {
            avatar.VyxAvatarModel = avatar.VyxAvatarModel is { } worn ? AvatarModelHelper.Copy(worn) : null;
            (avatar.Mood, avatar.Emote) = ((AvatarMoodModel)avatar.Mood.Clone(), (AvatarEmoteModel)avatar.Emote.Clone());
            avatar.Carriable = (AvatarCarriableModel?)avatar.Carriable?.Clone();
        }

        return copy;
    }

    private async Task Clone(UGCElement originalElement)
    {
        if (originalElement.GetModel() is not { } original || !HasSpaceFor(original) || await ArtBookEditor.AddElement(CopyOf(original)) is not { } element)
            return;

        ArtBookEditor.TakeShapeOf(originalElement, element);
        AddElementMapping(element);
        ArtBookEditor.SetSelectedElement(element);
    }

    private bool HasSpaceFor(UGCElementModel elementModel)
    {
        if (ArtBookEditor.CanAddElement(elementModel))
            return true;

        ShowArtbookFullPopup();
        return false;
    }

    private void ShowArtbookFullPopup() =>
        GenericPopupHelper.ShowPopup(FullPopupHeader, FullPopupBody, "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
}
