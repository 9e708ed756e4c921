/*
 * Collects the side and stake for a new game and sends them with a seed. Changes of stake pass
 * through SelectAmount, which keeps the shown amount, the prize and the button in line with
 * _createAmount. A created game is handed to the callback after the popup has closed.
 */
namespace Vell.Client;

/// <summary>Opens a coin flip: a side, a stake and a seed.</summary>
public sealed partial class CoinFlipCreator : PopupView
{
    readonly Action<CoinFlipDto> _created;
    long _createAmount;
    int _createPosition;

    public CoinFlipCreator(Action<CoinFlipDto> created)
    {
        InitializeComponent();
        _created = created;
        foreach (var (index, amount) in CoinFlipScreen.Config.ChipAmounts.Index())
        {
            var key = Creater_AmountBtn.Add(new RadioButton
            {
                Classes = { "key" }, Content = amount.ToChipKMB("0.##"),
                HorizontalAlignment = Avalonia.Layout.HorizontalAlignment.Stretch,
            });
            // The event also comes from the key that loses its check; that one passes the current
            // amount on, so it can't undo the new choice.
            key.IsCheckedChanged += (_, _) => SelectAmount(key.IsChecked == true ? amount : _createAmount);
            // Set after the handler is attached, so that checking the first key also selects its
            // amount.
            key.IsChecked = index == 0;
        }
        // Side is 0 for left or 1 for right, so 1 minus it swaps them.
        Creater_ChangeBtn.Click += (_, _) => Creater_Fill(1 - _createPosition);
        Creater_CreateBtn.Bind(() => _createAmount, "Minigames/CoinFlip/Create", Create);
        Creater_Fill(0);
        Purse.Follow(this, () => SelectAmount(_createAmount));
    }

    void Creater_Fill(int side)
    {
        _createPosition = side;
        Left.Show(side == 0 ? CoinFlipSide.Own : null);
        Right.Show(side == 1 ? CoinFlipSide.Own : null);
    }

    void SelectAmount(long amount)
    {
        Creater_Amount.Amount = _createAmount = amount;
        Prize.Text = CoinFlipDetails.PrizeText(amount);
        Creater_CreateBtn.Refresh();
    }

    void Create()
    {
        // Taken outside the sending lambda, so running that again sends the same seed.
        var seed = Seeds.TakeSeed();
        Creater_CreateBtn.Send<CoinFlipDto?>((reply, failed) => Api.CoinFlip.Create(seed, _createAmount, _createPosition, reply, failed), game =>
        {
            AnalyticsEvents.EventSend("Play_MGCoinflip");
            // A refusal leaves the popup open and the chips untouched.
            if (game is null)
            {
                MiniGamePage.TellRefused("Minigames/CoinFlip/NotCreated");
                return;
            }
            Values.MyInfo.Chip -= game.Amount;
            Audio.PlayOneShot(Audio.Clip("chip_stack"));
            Close();
            _created(game);
        }, failed: () =>
        {
            Close(); // the game may have been opened, and the list tells
            CoinFlipScreen.Instance?.CatchUp();
        });
    }
}
