using Vyx2.Avatars;
using Vyx2.Creations;
using Zephra.Avatars;
using Zephra.UI;

namespace Vyx2.Shops;

public partial class ArtbookShopController
{
    private readonly SimpleLock adding = new();
    private readonly HashSet<object> onTheirWay = [];

    /// <summary>Handles a click on an item that the player owns. The cell has stored that item as the global click target.</summary>
    public void OnClickedShopItem()
    {
        if (Managers.GlobalValuesManager.Get<TargetItemRelation, VYXItemRelation>() is { } item)
            OnClickedShopItem(item, forceSelect: false);
    }

    /// <summary>
    /// Adds the clicked item to the page, or selects it if it can be there only once. What is clicked in quick succession comes one after
    /// the other; another click on what is still on its way is taken for the second half of a double click.
    /// </summary>
    public void OnClickedShopItem(object? model, bool forceSelect) => AnswerClick(model, forceSelect).Detach("A thing was not put on the page");

    /// <summary>Returns the element that is selected after the click, or null if the item was not added.</summary>
    public async Task<UGCElement?> AnswerClick(object? model, bool forceSelect)
    {
        if (model is null || !onTheirWay.Add(model))
            return null;

        try
        {
            var (token, returnToPage) = (cancellationTokenSource.Token, ArtBookEditor.RememberPage());
            using var turn = await adding.Hold(token);
            await ArtBookEditor.WaitForPage(token);
            OnItemClicked?.Invoke();
            if (!returnToPage())
                return null;

            if (GetUGCElements(model) is [var first, ..] && (forceSelect || !(model as IUsableItem).CanBeAddedMultipleTimes()))
            {
                Select(first);
                return first;
            }

            return await CreateAndAddNewUGCElementFromModel(model, token);
        }
        finally
        {
            onTheirWay.Remove(model);
        }
    }

    /// <summary>Selects an element that is already on the page, even if it is hidden at the moment.</summary>
    public void Select(UGCElement element)
    {
        OnItemClicked?.Invoke();
        ArtBookEditor.SetSelectedElement(element);
        SetSelectedModel(element);
    }

    /// <summary>Returns null if the page is full (the player is told) or has been deleted meanwhile, or if the element could not be created.</summary>
    public async Task<UGCElement?> CreateAndAddNewUGCElementFromModel(object model, CancellationToken token)
    {
        var factory = Factory.GetElementFactory(model);
        var returnToPage = ArtBookEditor.RememberPage();
        if (await factory.CreateModel(model, token) is not { } elementModel || !returnToPage() || !HasSpaceFor(elementModel))
            return null;

        elementModel.Model = model;
        if (await factory.AddItemToUGCEditor(elementModel, ArtBookEditor, token) is not { } element)
            return null;

        AddElementMapping(element);
        ArtBookEditor.SetSelectedElement(element);
        return element;
    }

    public void AddClone(UGCElement originalElement) => Clone(originalElement).Detach("A thing on the page was not copied");

    /// <summary>Records which item the element shows. Elements without an item are ignored.</summary>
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

    /// <param name="itemFromBasket">The shop's item that the page has used so far.</param>
    /// <param name="boughtItem">The player's own copy of that item; null if he bought nothing.</param>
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

        // The shop may have reloaded its items meanwhile, which clears the selection.
        if (selectedUgcElement is null || !elements.Contains(selectedUgcElement))
            return;

        boughtItem.Select();
        jokerPanel?.Refresh();
    }

    private async Task Clone(UGCElement originalElement)
    {
        if (originalElement.GetModel() is not { } original || !HasSpaceFor(original) || await ArtBookEditor.AddCopyOf(originalElement) is not { } element)
            return;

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
