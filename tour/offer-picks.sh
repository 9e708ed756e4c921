# The magic slot's free game, and a round each of boxes and cups.
start() { tell offer "$1" >/dev/null; sleep 1; lobby; run open "$2"; }

lobby
start magic SpecialMagicSlot
press PayTableButton
see MagicSlotPayTableList
key Escape
see Spin0
picture magic
press Spin0
until_seen Spin2/~Stop eval 'try Spin1 || try Spin2'
picture magic-won 6
see OpenAlbumPackAnimation

for game in "boxes PumpkinPick" "cups ShellGame"; do
  lobby
  start $game
  see PickGameOffer/BuyKey
  picture "${game% *}"
  press PickGameOffer/BuyKey
  press PurchaseSheet/Pay
  press Box
  picture "${game% *}-picked" 2.5
  until_seen collectButton try Box
  picture "${game% *}-prizes" 1.5
  press collectButton
done
