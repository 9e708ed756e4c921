# A new guest's guided start: the round of the lobby, the three hands of practice, and the first hint at a real table.
PATIENCE=120 await "the guide" or_do "seen TutorialGuide/Next" eval 'try continueAsGuesB || try WelcomeBonus/Collect'
for stop in bar tables games stakes play question; do
  see TutorialGuide/Next
  picture $stop
  case $stop in play) press TutorialGuide/Halo ;; *) press TutorialGuide/Next ;; esac # what is lit can be pressed too
done

for step in Next Next Call slider Raise Check Next Fold Next Call Check WholePot Next; do
  if [[ $step == slider ]]; then step=RaiseSlider/Slider; fi
  sleep 1.5
  PATIENCE=60 see TutorialGuide/$step
  picture "${step##*/}"
  press TutorialGuide/$step
done
lobby

picture back
sit
give_way() { try btn_Action_Check || try btn_Action_Fold; } # who calls may lose all in the first hand, and the hint comes in the second
until_seen TableHint give_way
picture hint 0.5
