# Turns the speaker into a character in a single step, since each one costs clarity: size of the throat, pitch, range, melody, slowness.
form Shape
  sentence in
  sentence out
  real throat
  real pitch
  real range
  real slow
  sentence melody
endform

sound = Read from file: in$
rate = Get sampling frequency
voice = To Pitch: 0, 75, 500
middle = Get quantile: 0, 0, 0.5, "Hertz"
if middle = undefined
  middle = 150
endif

selectObject: sound
Override sampling frequency: rate * throat
length = Get total duration
manipulation = To Manipulation: 0.005, 75 * throat, 500 * throat
old = Extract pitch tier
points = Get number of points

turns = Create PitchTier: "turns", 0, length * throat + 1
words$# = splitByWhitespace$# (melody$)
for i to size (words$#)
  colon = index (words$# [i], ":")
  Add point: number (left$ (words$# [i], colon - 1)), number (mid$ (words$# [i], colon + 1, 99))
endfor

new = Create PitchTier: "new", 0, length
for i to points
  selectObject: old
  time = Get time from index: i
  now = Get value at index: i
  selectObject: turns
  turn = Get value at time: time * throat
  selectObject: new
  Add point: time, min (600, pitch * (now / (middle * throat)) ^ range * turn)
endfor
if points > 0
  plusObject: manipulation
  Replace pitch tier
endif
long = Create DurationTier: "long", 0, length
Add point: 0, throat * slow
plusObject: manipulation
Replace duration tier

selectObject: manipulation
Get resynthesis (overlap-add)
Resample: 24000, 50
Scale peak: 0.7
Save as WAV file: out$
