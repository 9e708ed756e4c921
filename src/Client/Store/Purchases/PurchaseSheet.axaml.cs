namespace Vell.Client;

/// <summary>The stand-in shop's question. After a yes it stays, and keeps all input away, until the server has been heard.</summary>
public sealed partial class PurchaseSheet : PopupView
{
    string? _paidProduct;
    Action? _cancel;

    public PurchaseSheet()
    {
        InitializeComponent();
        Cancel.Click += (_, _) => Dismiss();
        this.WhileShown(() => Master.PurchaseEnded += End, () => Master.PurchaseEnded -= End);
        this.WhenGone(GiveUp);
    }

    public void Ask(StoreProduct product, Action pay, Action cancel)
    {
        var listed = Use.FindProduct(product.Definition.Id)!;
        Art.Sprite = ProductSprites.Of(listed.Type, listed.Id);
        Kind.TranslationName = $"Purchase/Kind/{listed.Type}";
        Price.Text = listed.LocalizedPriceText;
        Contents.IsVisible = listed.Type is ProductType.Chip or ProductType.Gold;
        Contents.Prefix = listed.Type == ProductType.Gold ? "" : "$";
        Contents.Amount = listed.Type == ProductType.Gold ? listed.Value : listed.GetValues(isVl: true).FinalValue;

        _cancel = cancel;
        Pay.Click += (_, _) =>
        {
            if (_cancel is null) return;
            _cancel = null;
            _paidProduct = product.Definition.Id;
            ShowWaiting();
            pay();
        };
        Open();
    }

    protected override void OnDismissed()
    {
        Close();
        GiveUp();
    }

    /// <summary>The word of an earlier purchase may come while this one is still a question.</summary>
    void End(string productId)
    {
        if (productId == _paidProduct) Close();
    }

    void ShowWaiting()
    {
        CanDismiss = false;
        Question.Opacity = 0;
        Question.IsEnabled = false;
        Waiting.IsVisible = true;
    }

    void GiveUp()
    {
        var cancel = _cancel;
        _cancel = null;
        cancel?.Invoke();
    }
}
