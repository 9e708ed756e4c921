/*
 * Fills one row with an account's picture, flag, level, name, chips and id.
 */
namespace Vell.Client;

public sealed partial class MyAccountItem : View
{
    public MyAccountItem() => InitializeComponent();

    public void Show(MyAccount account)
    {
        Picture.Reference = account.Picture;
        Use.ToFlag(Flag, account.Flag);
        PlayerName.Text = $"<#C7A047>{account.Level}</color> {Markup.Isolated(account.UserName)}";
        Chip.Amount = account.ChipAmount;
        UserId.Text = account.UserId;
        VipCard.IsVisible = account.Vip > 0;
        // VIP levels count from 1 but gems from 0, so level 1 asks for gem 0; level 0 hides the
        // card.
        if (account.Vip > 0) Use.ToVipCardGem(VipCard, account.Vip - 1);
    }
}
